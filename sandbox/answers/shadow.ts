import type { Place } from '#/platform/map/projection';
import { projectOrLead } from '../data/leads';
import { hasReached } from '../data/projects';
import { shadowDesigns } from '../data/shadowDesigns';
import { type Answers, type Ask, ok, pdf, refused } from '../engine/answers';
import { remove } from '../engine/table';
import { roofAt } from '../services/geo/roofs';
import { type Fall, fallsOf, groundPassed, moved } from './shadow/sun';

const NO_PROJECT = 'This project does not exist.';
const NO_DESIGN = 'Please save a shadow analysis of this project first.';

const designOf = ({ db, fields }: Ask) =>
  shadowDesigns.of(db).find(({ projectId }) => String(projectId) === fields.project_id);

const outlineIn = (text = ''): Place[] =>
  [...text.matchAll(/\(([^,]+), ([^)]+)\)/g)].map(([, lat, lng]) => ({
    latitude: Number(lat),
    longitude: Number(lng),
  }));

const pointOf = ({ latitude, longitude }: Place) => ({ lat: latitude, lng: longitude });

/** One moment's shadow as three outlines: the foot, the foot a step along the shadow, and the shadow of the top. */
const stagesOf = (outline: Place[], fall: Fall | undefined) =>
  fall &&
  [outline, moved(outline, { ...fall, metres: 0.05 }), moved(outline, fall)].map(ring =>
    ring.map((place, index) => ({ ...pointOf(place), SequenceNo: index + 1 })),
  );

export const shadowAnswers: Answers = {
  sunAnalyzerGetProjectData: ask => {
    const project = projectOrLead(ask.db, ask.fields.project_id);
    if (!project) return refused(NO_PROJECT);
    const { record = '', is3D = false } = designOf(ask) ?? {};
    const stored = JSON.parse(record || '{}');
    const surveyed = hasReached(project, 'Site Survey') && roofAt(project.site)?.outline;
    return ok({
      msg: is3D ? 'This layout was made in 3D. Please open it on the web portal.' : '',
      result: {
        is_3d_layout: is3D,
        JsnData: record,
        AllWorkAreaObjectsDetails: stored.AllWorkAreaObjectsDetails ?? '[]',
        InnerGroupObjectCordinates: stored.InnerGroupObjectCordinates ?? '[]',
        SubPanelObjectCordinates: stored.SubPanelObjectCordinates ?? '[]',
        lat_long_detail: surveyed
          ? [surveyed.map(({ latitude, longitude }) => ({ latitude: String(latitude), longitude: String(longitude) }))]
          : [],
      },
    });
  },

  refreshSunanalyzerData: ({ fields }) => {
    const outline = outlineIn(fields.ShapeLatLong);
    const [height, start, end] = [Number(fields.Height), Number(fields.ShadowStartTime), Number(fields.ShadowEndTime)];
    if (!outline.length || !(height >= 0)) return refused('The shape needs an outline and a height.');
    if (!(end > start)) return refused('The end time must be later than the start time.');
    const falls = fallsOf(outline, height, fields.ShadowDate ?? '', start, end);
    const HigestShadowLength = Math.max(0, ...falls.map(({ metres }) => metres));
    const cast = outline.length > 2 && height > 0 ? falls : [];
    return ok({
      result: {
        ID: fields.ID,
        AllShapes: groundPassed(outline, cast).map(ring => ring.map(pointOf)),
        FShapes: stagesOf(outline, cast[0]) ?? [],
        LShapes: stagesOf(outline, cast.at(-1)) ?? [],
        HigestShadowLength,
      },
    });
  },

  shadowAnalysisSaveProject: ask => {
    const { db, fields, files } = ask;
    const project = projectOrLead(db, fields.project_id);
    if (!project) return refused(NO_PROJECT);
    const pictures = ['map_image', 'image_view_mode_1', 'image_view_mode_2'].flatMap(files).map(({ url }) => url);
    if (!fields.shadow_data || pictures.length < 3) return refused('The design or one of its pictures is missing.');
    remove(shadowDesigns.of(db), designOf(ask));
    shadowDesigns.of(db).push({ projectId: project.id, record: fields.shadow_data, is3D: false, pictures });
    return ok({ msg: 'Shadow analysis saved.' });
  },

  generateReport: ask => (designOf(ask) ? ok({ msg: 'Report generated.' }) : refused(NO_DESIGN)),
  downloadShadowReport: ask =>
    designOf(ask) ? pdf(`Shadow analysis: ${projectOrLead(ask.db, ask.fields.project_id)?.name}`) : refused(NO_DESIGN),
};

import type { Place } from '#/platform/map/projection';
import { projectOrLead } from '../../data/leads';
import { buildingsOf } from '../../data/stages/buildings';
import { shadowDesigns } from '../../data/stages/shadowDesigns';
import { type Answers, type Ask, ok, pdf, refused } from '../../engine/answers';
import { remove } from '../../engine/table';
import { fallsOf, shadowOf } from './sun';

const NO_PROJECT = 'This project does not exist.';
const NO_DESIGN = 'Please save a shadow analysis of this project first.';

const designOf = ({ db, fields }: Ask) =>
  shadowDesigns.of(db).find(({ projectId }) => String(projectId) === fields.project_id);

const outlineIn = (text = ''): Place[] =>
  [...text.matchAll(/\(([^,]+), ([^)]+)\)/g)].map(([, lat, lng]) => ({
    latitude: Number(lat),
    longitude: Number(lng),
  }));

export const shadowAnswers: Answers = {
  sunAnalyzerGetProjectData: ask => {
    const project = projectOrLead(ask.db, ask.fields.project_id);
    if (!project) return refused(NO_PROJECT);
    const { record = '', is3D = false } = designOf(ask) ?? {};
    const stored = JSON.parse(record || '{}');
    const surveyed = buildingsOf(ask.db, project.id).filter(({ outline }) => outline.length > 0);
    return ok({
      msg: is3D ? 'This layout was made in 3D. Please open it on the web portal.' : '',
      result: {
        is_3d_layout: is3D,
        JsnData: record,
        AllWorkAreaObjectsDetails: stored.AllWorkAreaObjectsDetails ?? '[]',
        InnerGroupObjectCordinates: stored.InnerGroupObjectCordinates ?? '[]',
        SubPanelObjectCordinates: stored.SubPanelObjectCordinates ?? '[]',
        lat_long_detail: surveyed.map(({ outline }) =>
          outline.map(({ latitude, longitude }) => ({ latitude: String(latitude), longitude: String(longitude) })),
        ),
      },
    });
  },

  refreshSunanalyzerData: ({ fields }) => {
    const outline = outlineIn(fields.ShapeLatLong);
    const [height, start, end] = [Number(fields.Height), Number(fields.ShadowStartTime), Number(fields.ShadowEndTime)];
    if (!outline.length || !(height >= 0)) return refused('The shape needs an outline and a height.');
    if (!(end > start)) return refused('The end time must be later than the start time.');
    const falls = fallsOf(outline, height, fields.ShadowDate ?? '', start, end);
    return ok({ result: { ID: fields.ID, ...shadowOf(outline, falls) } });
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

import { areaOf, offsetCoordinate } from '#/core/geo/geodesy';
import type { Place } from '#/platform/map/projection';
import { type Db, nextId, table } from '../../engine/table';
import { roofAt } from '../../services/geo/roofs';
import { sampleFile } from '../files';
import { hasReached, type Project, sampleProjects } from '../projects';

/** A surveyed building of a project. */
export type Building = {
  id: number;
  projectId: number;
  /** Counts from 1 within its project: what the operations call `building_id`. */
  number: number;
  /** Empty for a roof that was never drawn on the map. */
  outline: Place[];
  /** What the survey's forms have sent, under the server's names. */
  entered: Record<string, string>;
  /** `type` is the group, such as "site_photos" or "place_inverter". */
  photos: { type: string; url: string; title: string }[];
};

/** A rectangle around a place, in metres. */
function roofAround({ latitude, longitude }: Place, width: number, depth: number) {
  const corner = (east: number, north: number) =>
    offsetCoordinate(offsetCoordinate({ latitude, longitude }, (east * width) / 2, 90), (north * depth) / 2, 0);
  return [corner(-1, 1), corner(1, 1), corner(1, -1), corner(-1, -1)];
}

/** What is known of a building before anybody has been on its roof. */
export const knownFrom = ({ contact, site, category, consumerNumber }: Project): Building['entered'] => ({
  contact_name: contact.name,
  mobile: contact.mobile?.replace('-', '') ?? '',
  email_id: contact.email ?? '',
  address1: site.address,
  country: 'India',
  pincode: String(site.pincode),
  state_id: String(site.stateId),
  district_id: String(site.districtId),
  taluka_id: String(site.talukaId),
  site_lat: String(site.latitude),
  site_log: String(site.longitude),
  customer_type: String(category.id),
  customer_no: consumerNumber ?? '',
});

function surveyed(project: Project, number: number, name: string, outline: Place[], capacity: number) {
  const area = areaOf(outline);
  const entered = {
    ...knownFrom(project),
    building_name: name,
    surveyer_name: 'Arjun Deshmane',
    designation: 'Site engineer',
    roof_type: project.category.name === 'Industrial' ? '3' : '1',
    roof_strenght: '1',
    overall: area.toFixed(2),
    shadow_free: (area * 0.8).toFixed(2),
    is_overall: '2001',
    is_shadow_free: '2001',
    road_to_site: '1',
    ladder_to_roof: number === 1 ? '1' : '0',
    age_of_building: '20',
    height_of_parapet: '0.9',
    is_height_of_parapet: '2001',
    floor_below_tarrace: number === 1 ? '2' : '1',
    voltage_pahse_level: capacity > 5 ? '3ph.' : '1ph.',
    avg_energy_consumption: String(Math.round(capacity * 115)),
    avg_monthly_bill: String(Math.round(capacity * 820)),
    sanctioned_load: number === 1 ? String(Math.ceil(capacity)) : '',
    recommended_capacity: String(capacity),
  };
  const photos = [
    { type: 'site_photos', url: sampleFile('roof', `${name} roof.png`), title: 'From the stairs' },
    { type: 'metering_box', url: sampleFile('meter', 'meter.png'), title: '' },
  ].slice(0, 3 - number);
  return { projectId: project.id, number, outline, entered, photos };
}

const buildings = table<Building>('buildings', () =>
  sampleProjects()
    .filter(project => hasReached(project, 'Site Survey'))
    .flatMap(project => {
      const outline = project.id === 4711 ? roofAround(project.site, 12, 10) : roofAt(project.site)!.outline;
      const main = surveyed(project, 1, 'Main building', outline, project.capacity);
      if (project.id !== 4711) return [main];
      return [main, surveyed(project, 2, 'Garage', roofAround(offsetCoordinate(project.site, 13, 90), 6, 7), 2)];
    })
    .map((building, index) => ({ id: 701 + index, ...building })),
);

export const buildingsOf = (db: Db, projectId: unknown) =>
  buildings.of(db).filter(building => String(building.projectId) === String(projectId));

export function addBuilding(db: Db, project: Project, number: number) {
  const rows = buildings.of(db);
  const building: Building = {
    id: nextId(rows, 'id'),
    projectId: project.id,
    number,
    outline: [],
    entered: knownFrom(project),
    photos: [],
  };
  rows.push(building);
  return building;
}

/** A photo, video or signature of a project's survey as a whole. Of a signer, `title` is the designation. */
export type SurveyMedium = {
  id: number;
  projectId: number;
  type: 'image' | 'video' | 'customer_signature' | 'surveyor_signature';
  url: string;
  name: string;
  title: string;
};

export const surveyMedia = table<SurveyMedium>('surveyMedia', () => [
  { id: 1, projectId: 4711, type: 'image', url: sampleFile('roof', 'terrace.png'), name: '', title: 'terrace.png' },
  { id: 2, projectId: 4711, type: 'image', url: sampleFile('meter', 'meter.png'), name: '', title: 'meter.png' },
  {
    id: 3,
    projectId: 4711,
    type: 'customer_signature',
    url: sampleFile('signature', 'customerSignature.png'),
    name: 'Meera Raghunathan',
    title: 'Owner',
  },
]);

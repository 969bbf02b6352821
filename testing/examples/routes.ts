import { noFilters as noAttendanceFilters } from '#/features/routes/attendance/filters';
import { noFilters as noRouteFilters } from '#/features/routes/list/filters';
import type { Examples } from './Examples';

const reasonsArray = [{ id: 1, text: 'Work done' }];
const stop = {
  id: 4711,
  name: 'Raghunathan residence',
  address: '7, Nilkanth Society, Sundarvel',
  scheduletime: null,
  latitude: '22.7796',
  longitude: '71.8835',
  search_type: 1,
};
const end = { latitudeEnd: stop.latitude, longitudeEnd: stop.longitude, endPoint: stop.name, endAddress: stop.address };

export const routes = {
  AttendanceFilter: { FILTERS: noAttendanceFilters, onGoBack: () => {}, isCoworkerShow: 1 },
  MyRoutesFilter: { FILTERS: noRouteFilters, onGoBack: () => {}, filterArray: {} },
  MyRoutesItemScreen: { route_id: 312, coworker_id: '102', reasonsArray, projectName: 'Ratankosh and back' },
  FinishMap: { isFrom: 2, ...end, reasonsArray, route_id: 312, projectLeadId: '4718' },
  AddRoute: { projectsList: [stop] },
  RouteMap: {
    routePolyLine: '',
    distance: 1234,
    latitudeStart: '22.7862',
    longitudeStart: '71.8847',
    startPoint: 'Office',
    startAddress: 'Station Road, Sundarvel',
    ...end,
    sortedData: [],
  },
} satisfies Examples;

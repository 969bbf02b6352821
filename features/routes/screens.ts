import { defineScreens } from '#/core/navigation/screens';
import type { Id } from '#/core/values/Id';
import type { Choice } from '#/ui/choices/choices';
import type { FilterParams } from '#/ui/filters/groups';
import { AttendanceFilter } from './attendance/AttendanceFilter';
import { AttendanceHistory } from './attendance/AttendanceHistory';
import type { AttendanceFilters } from './attendance/filters';
import type { RouteFilters } from './list/filters';
import { MyRoutesFilter } from './list/MyRoutesFilter';
import { MyRoutesList } from './list/MyRoutesList';
import { AddRoute } from './planning/AddRoute';
import { AddRouteBottomSheet } from './planning/AddRouteBottomSheet';
import type { Naming, RouteCandidate, RouteMapParams } from './planning/plan';
import { RouteMap } from './planning/RouteMap';
import { SelectProject } from './planning/SelectProject';
import type { Coordinate, RouteDetail } from './routeDetail';
import { FinishMap } from './stops/FinishMap';
import { MyRoutesItemScreen } from './stops/MyRoutesItemScreen';
import type { RouteParameters } from './useRouteParameters';

export const routesScreens = defineScreens({
  MyRoutesList: { title: 'My Routes', header: 'bar', component: () => MyRoutesList },
  MyRoutesFilter: { title: 'Filter', header: 'bar', component: () => MyRoutesFilter },
  MyRoutesItemScreen: { title: 'Filter', header: 'bar', component: () => MyRoutesItemScreen },
  SelectProject: { title: 'Select Project', header: 'bar', component: () => SelectProject },
  AddRoute: { title: 'Add Route', header: 'bar', component: () => AddRoute },
  RouteMap: { header: 'bar', component: () => RouteMap },
  FinishMap: { title: 'Finish Map', header: 'bar', component: () => FinishMap },
  AttendanceHistory: { title: 'Attendance History', header: 'bar', component: () => AttendanceHistory },
  AttendanceFilter: { title: 'Attendance Filter', header: 'bar', component: () => AttendanceFilter },
  AddRouteBottomSheet: { header: 'sheet', component: () => AddRouteBottomSheet },
});

declare module '#/core/navigation/screens' {
  interface ScreenParams {
    MyRoutesList: undefined;
    MyRoutesFilter: FilterParams<RouteFilters> & { filterArray: RouteParameters };
    MyRoutesItemScreen: { route_id: Id; coworker_id?: Id | null; reasonsArray?: Choice[]; projectName: string };
    SelectProject: undefined;
    /**
     * A new route through `projectsList`, or the stored one of `routeDetailData`. The creation sheet adds the naming.
     */
    AddRoute: Naming & {
      projectsList?: RouteCandidate[];
      routeDetailData?: RouteDetail;
      route_id?: Id;
      coworker_id?: Id | null;
      isFromAddRouteScreen?: 1;
    };
    RouteMap: RouteMapParams;
    FinishMap: {
      /** 1 marks the stop reached, 2 completes it. */
      isFrom: 1 | 2;
      latitudeEnd: Coordinate;
      longitudeEnd: Coordinate;
      endPoint: string;
      endAddress: string;
      /** In metres; the length of the way from the device when not given. */
      distance?: number | string;
      reasonsArray?: Choice[];
      route_id: Id;
      projectLeadId: Id | null;
    };
    AttendanceHistory: undefined;
    AttendanceFilter: FilterParams<AttendanceFilters> & { isCoworkerShow?: unknown };
    /** What was entered for a save that the server did not accept. */
    AddRouteBottomSheet: Naming | undefined;
  }
}

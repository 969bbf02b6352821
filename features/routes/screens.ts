import { defineScreens } from '#/core/navigation/screens';
import { notAvailableYet } from '#/ui/page/NotAvailableYet';

export const routesScreens = defineScreens({
  MyRoutesList: { title: 'My Routes', header: 'bar', component: notAvailableYet },
  MyRoutesFilter: { title: 'Filter', header: 'bar', component: notAvailableYet },
  MyRoutesItemScreen: { title: 'Filter', header: 'bar', component: notAvailableYet },
  SelectProject: { title: 'Select Project', header: 'bar', component: notAvailableYet },
  AddRoute: { title: 'Add Route', header: 'bar', component: notAvailableYet },
  RouteMap: { header: 'bar', component: notAvailableYet },
  FinishMap: { title: 'Finish Map', header: 'bar', component: notAvailableYet },
  AttendanceHistory: { title: 'Attendance History', header: 'bar', component: notAvailableYet },
  AttendanceFilter: { title: 'Attendance Filter', header: 'bar', component: notAvailableYet },
  AddRouteBottomSheet: { header: 'sheet', component: notAvailableYet },
});

declare module '#/core/navigation/screens' {
  interface ScreenParams {
    MyRoutesList: undefined;
    MyRoutesFilter: object | undefined;
    MyRoutesItemScreen: object | undefined;
    SelectProject: object | undefined;
    AddRoute: object | undefined;
    RouteMap: object | undefined;
    FinishMap: object | undefined;
    AttendanceHistory: undefined;
    AttendanceFilter: object | undefined;
    AddRouteBottomSheet: object | undefined;
  }
}

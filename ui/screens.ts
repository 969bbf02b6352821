import type { AddressRecord } from '#/core/geo/addressRecord';
import { defineScreens } from '#/core/navigation/screens';
import { CustomMonthYear } from './dates/CustomMonthYear';
import { AddSignature } from './drawing/AddSignature';
import { DrawingScreen } from './drawing/DrawingScreen';
import { PickLocation } from './map/PickLocation';
import { CustomWebView } from './viewers/CustomWebView';
import { ImageViewerScreen } from './viewers/ImageViewer';

/** The screens that belong to no single feature. */
export const sharedScreens = defineScreens({
  AddSignature: { header: 'none', component: () => AddSignature },
  CustomMonthYear: { header: 'bar', component: () => CustomMonthYear },
  CustomWebView: { header: 'bar', component: () => CustomWebView },
  DrawingScreen: { title: 'Drawing', header: 'bar', backLabel: true, component: () => DrawingScreen },
  ImageViewer: { header: 'none', component: () => ImageViewerScreen },
  PickLocation: { title: 'Pick Location', header: 'bar', component: () => PickLocation },
});

declare module '#/core/navigation/screens' {
  interface ScreenParams {
    AddSignature: undefined;
    CustomMonthYear: undefined;
    CustomWebView: { webUrl: string; title: string };
    /** A sketch, or with `isSignature` a signature. `onGoBack` gets the address of the saved picture. */
    DrawingScreen: {
      onGoBack: (uri: string, signatureType?: string) => void;
      isSignature?: boolean;
      signatureType?: string;
    };
    /** Addresses on the server or files of the device, and the place of the picture shown first. */
    ImageViewer: { imageList: string[]; index?: number };
    /** A place on the map. Its address goes back to the caller, or on to the screen that continues with it. */
    PickLocation:
      | { locationFor: 'PickLocation' | 'DocumentationFragment'; onGoBack: (addressData: AddressRecord) => void }
      | { locationFor: 'SolarCalculator' | 'PalviDashboard' | 'DataLoggerList' };
  }
}

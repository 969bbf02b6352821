import type { Examples } from './Examples';

export const shared = {
  CustomWebView: { webUrl: 'http://localhost:8090/pages/terms', title: 'Terms' },
  DrawingScreen: { onGoBack: () => {} },
  ImageViewer: { imageList: ['http://localhost:8090/pages/pictures/banner-clean-panels.png'] },
  PickLocation: { locationFor: 'SolarCalculator' },
} satisfies Examples;

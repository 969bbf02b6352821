import type { Examples } from './Examples';

export const execution = {
  ExecutionScreen: { projectId: 4711 },
  SerialNumberScreen: { projectId: '4711', othersSerialNumberTittle: 'Others Serial Number.' },
  ScanScreen: { projectId: '4711' },
  ScannedBarcodeScreen: { projectId: 4711 },
} satisfies Examples;

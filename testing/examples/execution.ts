import { registeredInstallers } from '#/sandbox/data/stages/checklists';
import type { Examples } from './Examples';

export const execution = {
  ExecutionScreen: { projectId: 4711 },
  SerialNumberScreen: { projectId: '4711', othersSerialNumberTittle: 'Others Serial Number.' },
  ScanScreen: { projectId: '4711' },
  ScannedBarcodeScreen: { projectId: 4711 },
  AssignScreen: {
    executionCowerkerList: [{ id: 102, text: 'Arjun Deshmane', name: 'Arjun Deshmane' }],
    executionCowerkerDealer: null,
    installerList: registeredInstallers,
    projectIdToAssignScreen: 4711,
    executionCheckList: {
      id: 1,
      text: 'Civil work',
      checklist: [{ id: 3, text: 'Cast the pedestals', quantity: null }],
    },
  },
  SelectQuorviRegisterInstallerScreen: { installerList: registeredInstallers, onGoBack: () => {} },
  AssignedChecklistsScreen: {
    projectId: 4711,
    item: { id: 1, text: 'Civil work', checklist: [{ id: 3, text: 'Cast the pedestals', status: 0, end_date: null }] },
  },
  AssignedChecklistDisplayScreen: { projectId: 4711 },
} satisfies Examples;

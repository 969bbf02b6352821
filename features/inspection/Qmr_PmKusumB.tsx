import { useEffect } from 'react';
import { send } from '#/core/api/send';
import type { ScreenProps } from '#/core/navigation/screens';
import { Screen } from '#/ui/page/Screen';

/** Has the server make the PM-KUSUM-B report and shows nothing of it. No screen leads here. */
export function Qmr_PmKusumB({ route }: ScreenProps<'Qmr_PmKusumB'>) {
  const project = String(route.params.PROJECT_ID);
  useEffect(() => void send('downloadBrevsolarPDFTab2', { project_id: project }), [project]);
  return <Screen>{null}</Screen>;
}

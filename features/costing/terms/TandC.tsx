import { useState } from 'react';
import { t } from '#/core/i18n/translate';
import type { ScreenProps } from '#/core/navigation/screens';
import { useRights } from '#/core/session/useRights';
import { ReadOnly } from '#/ui/form/ReadOnly';
import { TabBar } from '#/ui/page/TabBar';
import { useMayLeave } from '#/ui/unsaved/useUnsavedWork';
import { PAndITerms } from './PAndITerms';
import { ScopeOfWork } from './ScopeOfWork';
import { TandCDetails } from './TandCDetails';
import { TandCUpload } from './TandCUpload';

const tabs = [
  { id: 0, text: t('tAndCDetails'), Tab: TandCDetails },
  { id: 1, text: t('scopeOfWork'), Tab: ScopeOfWork },
  { id: 2, text: t('piandInvoice'), Tab: PAndITerms },
  { id: 3, text: t('tAndCUpload'), Tab: TandCUpload },
];

/** The terms of a project's offer. A tab lives only while it is shown, and loads anew each time. */
export function TandC({ route }: ScreenProps<'TandC'>) {
  const { canWrite } = useRights(route.params.permissions);
  const [active, setActive] = useState(0);
  const { Tab } = tabs[active]!;
  const mayLeave = useMayLeave();

  async function show(tab: number) {
    if (tab !== active && (await mayLeave())) setActive(tab);
  }

  return (
    <>
      <TabBar tabs={tabs} active={active} onChange={show} />
      <ReadOnly when={!canWrite}>
        <Tab project_id={String(route.params.PROJECT_ID)} canWrite={canWrite} />
      </ReadOnly>
    </>
  );
}

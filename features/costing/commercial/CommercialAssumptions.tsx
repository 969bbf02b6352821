import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { holdsAnything, listOf } from '#/core/api/listOf';
import { send } from '#/core/api/send';
import { SOMETHING_WENT_WRONG, tell, toast } from '#/core/api/tell';
import { useServerRecord } from '#/core/api/useServerRecord';
import { t } from '#/core/i18n/translate';
import { push } from '#/core/navigation/navigation';
import type { ScreenProps } from '#/core/navigation/screens';
import { useRights } from '#/core/session/useRights';
import type { Id } from '#/core/values/Id';
import { Button } from '#/ui/controls/Button';
import { Fields } from '#/ui/form/Fields';
import { ReadOnly } from '#/ui/form/ReadOnly';
import { useForm } from '#/ui/form/useForm';
import { Card } from '#/ui/page/Card';
import { HeaderButton } from '#/ui/page/HeaderButton';
import { Screen } from '#/ui/page/Screen';
import { Section } from '#/ui/page/Section';
import { useHeader } from '#/ui/page/useHeader';
import { askFirst, SAVE_ITEM } from '../askFirst';
import { LoadedPage } from '../LoadedPage';
import { withResult } from '../withResult';
import { assumptionValues, type FinancialAssumptions, plantFields, taxFields, toFields } from './financialAssumptions';

type Reply = { result?: FinancialAssumptions };

/** The second step of an offer: the rates by which its returns are reckoned. */
export function CommercialAssumptions({ route }: ScreenProps<'CommercialAssumptions'>) {
  const { PROJECT_ID, commercialPermissions } = route.params;
  const { canWrite } = useRights(commercialPermissions);
  const record = useServerRecord<Reply>('getCommercialDefault', { proj_id: String(PROJECT_ID) });
  const goOn = () => push('CustomizeFinancialSummary', { PROJECT_ID });
  return (
    <LoadedPage
      from={withResult(record)}
      meanwhile={{ footer: !canWrite && <Button title={t('next')} onPress={goOn} /> }}
    >
      {stored => <AssumptionsForm project={PROJECT_ID} stored={stored} canWrite={canWrite} goOn={goOn} />}
    </LoadedPage>
  );
}

type Props = { project: Id; stored: FinancialAssumptions; canWrite: boolean; goOn: () => void };

function AssumptionsForm({ project, stored, canWrite, goOn }: Props) {
  const form = useForm(assumptionValues(stored));
  const [models, setModels] = useState(listOf(stored.type_depreciation));

  async function restore() {
    if (!(await askFirst(SAVE_ITEM))) return;
    const outcome = await send<Reply>('restoreDefaultValue', { proj_id: String(project) });
    if (!tell(outcome, { ok: null })) return;
    const defaults = outcome.reply.result;
    if (!defaults || !holdsAnything(defaults)) return toast(SOMETHING_WENT_WRONG);
    form.reset(assumptionValues(defaults, form.values.depreciation_model));
    const offered = listOf(defaults.type_depreciation);
    if (offered.length) setModels(offered);
  }

  async function next() {
    if (tell(await send('getCommercialDefault', toFields(project, form.values)), { ok: null })) goOn();
  }

  useHeader({
    right: canWrite && <HeaderButton icon="refresh" label="Restore defaults" onPress={() => void restore()} />,
  });

  return (
    <Screen footer={<Button title={t('next')} onPress={canWrite ? next : goOn} />}>
      <ReadOnly when={!canWrite}>
        <Card style={styles.fields}>
          <Fields form={form} rows={plantFields(models)} />
        </Card>
        <Section title={t('tax')}>
          <Fields form={form} rows={taxFields} />
        </Section>
      </ReadOnly>
    </Screen>
  );
}

const styles = StyleSheet.create({ fields: { gap: 8 } });

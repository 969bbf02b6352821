import { useLayoutEffect, useState } from 'react';
import { listOf } from '#/core/api/listOf';
import { send } from '#/core/api/send';
import { tell, toast } from '#/core/api/tell';
import { useOnReply } from '#/core/api/useOnReply';
import { useServerRecord } from '#/core/api/useServerRecord';
import { t } from '#/core/i18n/translate';
import { push } from '#/core/navigation/navigation';
import type { ScreenProps } from '#/core/navigation/screens';
import { isPro } from '#/core/session/isPro';
import { expectSecondTap } from '#/core/store/secondTap';
import { useUser } from '#/core/store/useStore';
import type { Id } from '#/core/values/Id';
import type { Choice } from '#/ui/choices/choices';
import { Button } from '#/ui/controls/Button';
import { useForm } from '#/ui/form/useForm';
import { Screen } from '#/ui/page/Screen';
import { Section } from '#/ui/page/Section';
import { Loaded, TryAgainBar } from '#/ui/page/states';
import { NOT_FETCHED, withResult } from '../withResult';
import { addressOf, type Estimate, type SiteAddress } from './estimate';
import { BackupFields, ProjectFields, TechnicalFields } from './InputFields';
import { type Inputs, inputsOf, sectionRules, type StoredInputs, toFields } from './inputs';

/** The solar calculator: asks about a roof and its electricity bill, for a new estimate or to change one. */
export function EstimationDetails({ route: { params }, navigation }: ScreenProps<'EstimationDetails'>) {
  const edited = 'proj_id' in params ? params : undefined;
  const stored = useServerRecord<{ msg?: string; result?: StoredInputs }>(
    'edit_project_estimation',
    { proj_id: String(edited?.proj_id ?? '') },
    { when: Boolean(edited) },
  );
  useOnReply(stored, ({ msg }) => toast(msg));

  if (!edited)
    return (
      <Calculator
        address={params.addressData}
        onDone={estimationData => push('CustomizedReport', { estimationData })}
      />
    );

  function backToReport(estimate: Estimate) {
    edited?.onChanged?.(estimate);
    navigation.goBack();
  }
  return (
    <Loaded from={withResult(stored)}>
      {inputs => (
        <Calculator
          project={edited.proj_id}
          stored={inputs}
          address={addressOf({ ...inputs, userlat: inputs.lat, userlong: inputs.lon })}
          onDone={backToReport}
        />
      )}
    </Loaded>
  );
}

type Props = { address: SiteAddress; project?: Id; stored?: StoredInputs; onDone: (estimate: Estimate) => void };

const [PROJECT, TECHNICAL, BACKUP] = [0, 1, 2];

function Calculator({ address, project, stored, onDone }: Props) {
  const user = useUser();
  const asker = { signedIn: Boolean(user), pro: isPro(user) };
  const form = useForm(inputsOf(stored));
  const [open, setOpen] = useState<number[]>([]);
  useLayoutEffect(expectSecondTap, [open]); // the next section's "Next" comes to stand where this one's was
  const categories = useServerRecord<{ data?: { bill_category?: Choice[] } }>(
    'getBillCategory',
    { state: '4' },
    { isList: true },
  );
  useOnReply(categories, () => setOpen(now => (now.length ? now : [PROJECT])));

  /** Shows what is wrong in these sections and opens the first that has anything. */
  function passes(...sections: number[]) {
    const wrong = sections.filter(section => {
      const errors = Object.entries(sectionRules(asker)[section]!).map(([key, rule]) => {
        const name = key as keyof Inputs;
        const error = rule(form.values[name], form.values);
        form.setError(name, error);
        return error;
      });
      return errors.some(Boolean);
    });
    if (wrong.length) setOpen(wrong.slice(0, 1));
    return wrong.length === 0;
  }

  const goOnFrom = (section: number) => passes(section) && setOpen([section + 1]);
  const foldProject = (opens: boolean) => setOpen(opens ? [...open, PROJECT] : open.filter(one => one !== PROJECT));

  async function submit() {
    if (!passes(PROJECT, TECHNICAL, BACKUP)) return;
    const outcome = await send<{ result?: Estimate }>('getProjectEstimation', toFields(form.values, address, project));
    const estimate = outcome.kind === 'ok' && outcome.reply.result;
    tell(outcome, { ok: estimate ? 'Report Generated' : NOT_FETCHED });
    if (estimate) onDone(estimate);
  }

  return (
    <>
      {categories.problem && <TryAgainBar problem={categories.problem} onPress={categories.reload} />}
      <Screen>
        <Section title={t('projectDetails')} open={open.includes(PROJECT)} onOpenChange={foldProject}>
          <ProjectFields
            form={form}
            asker={asker}
            categories={listOf(categories.reply?.data?.bill_category)}
            address={address.formattedAddress}
          />
          <Button title={t('next')} onPress={() => goOnFrom(PROJECT)} style={belowFields} />
        </Section>
        <Section title="Technical Details" open={open.includes(TECHNICAL)} onOpenChange={() => goOnFrom(PROJECT)}>
          <TechnicalFields form={form} />
          <Button title={t('next')} onPress={() => goOnFrom(TECHNICAL)} style={belowFields} />
        </Section>
        <Section title={t('backupDetails')} open={open.includes(BACKUP)} onOpenChange={() => goOnFrom(TECHNICAL)}>
          <BackupFields form={form} />
          <Button title={t('submit')} onPress={submit} style={belowFields} />
        </Section>
      </Screen>
    </>
  );
}

const belowFields = { marginTop: 8 };

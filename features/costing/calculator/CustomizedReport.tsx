import { useNavigation, usePreventRemove } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { send } from '#/core/api/send';
import { tell } from '#/core/api/tell';
import { useOnReply } from '#/core/api/useOnReply';
import { useServerRecord } from '#/core/api/useServerRecord';
import { t } from '#/core/i18n/translate';
import { openTab, push } from '#/core/navigation/navigation';
import type { ScreenProps } from '#/core/navigation/screens';
import { isPro } from '#/core/session/isPro';
import { useRights } from '#/core/session/useRights';
import { useUser } from '#/core/store/useStore';
import { asText } from '#/core/values/conversions';
import { axisOf, yearPoints } from '#/domain/estimates/chartPoints';
import { BarChart } from '#/ui/charts/BarChart';
import { Button } from '#/ui/controls/Button';
import { Card } from '#/ui/page/Card';
import { HeaderButton } from '#/ui/page/HeaderButton';
import { Screen } from '#/ui/page/Screen';
import { Section } from '#/ui/page/Section';
import { Loaded, TryAgainBar } from '#/ui/page/states';
import { useHeader } from '#/ui/page/useHeader';
import { colors } from '#/ui/theme/colors';
import { CommonStyles } from '#/ui/theme/CommonStyles';
import { MonthlyGeneration } from '../MonthlyGeneration';
import { NOT_FETCHED, withResult } from '../withResult';
import { CapacityCard } from './CapacityCard';
import { addressOf, type Estimate, paybackOf, succeeding } from './estimate';
import { EstimateFigures } from './EstimateFigures';
import { ShareReport } from './ShareReport';

type Reply = { result?: Estimate };

/** What a plant on this roof would cost, yield and save. */
export function CustomizedReport({ route: { params } }: ScreenProps<'CustomizedReport'>) {
  const given = 'estimationData' in params ? params.estimationData : undefined;
  const proj_id = 'proj_id' in params ? String(params.proj_id) : '';
  const stored = withResult(useServerRecord<Reply>('getProjectEstimationById', { proj_id }, { when: !given }));
  const { canWrite } = useRights('permissions' in params ? params.permissions : undefined);
  useBackGoesHome();

  if (given) return <Report first={given} canWrite={canWrite} />;
  if (!stored.reply && (stored.loading || !stored.problem))
    return (
      <View style={styles.middle}>
        <Text style={[CommonStyles.title, styles.note]}>Loading...</Text>
      </View>
    );
  return <Loaded from={stored}>{first => <Report first={first} canWrite={canWrite} />}</Loaded>;
}

/** Whatever else closes the screen is let through, the way home itself included. */
function useBackGoesHome() {
  const navigation = useNavigation();
  usePreventRemove(true, ({ data: { action } }) => {
    if (action.type === 'GO_BACK' || action.type === 'POP') openTab('Home');
    else navigation.dispatch(action);
  });
}

function Report({ first, canWrite }: { first: Estimate; canWrite: boolean }) {
  const user = useUser();
  const [estimate, setEstimate] = useState(first);
  const [edits, setEdits] = useState(0);
  const [changed, setChanged] = useState(false);
  const proj_id = asText(estimate.proj_id);

  // The report opens with a fresh estimate at the capacity that it has. What the user asks for meanwhile goes first.
  const opening = useServerRecord<Reply>(
    'getestimationbycapacity',
    { proj_id: asText(first.proj_id), user_capacity: asText(first.capacity) },
    { when: asText(first.capacity) !== '' },
  );
  useOnReply(opening, ({ result }) => result && !changed && setEstimate(succeeding(first, result)));

  function show(next: Estimate) {
    setChanged(true);
    setEstimate(former => succeeding(former, next));
  }

  async function estimateFor(user_capacity: string) {
    const outcome = await send<Reply>('getestimationbycapacity', { proj_id, user_capacity });
    const next = outcome.kind === 'ok' && outcome.reply.result;
    tell(outcome, { ok: next ? null : NOT_FETCHED });
    if (next) show(next);
    return Boolean(next);
  }

  const edit = () =>
    push('EstimationDetails', {
      proj_id,
      estimationData: estimate,
      addressData: addressOf(estimate),
      onChanged: next => {
        show(next);
        setEdits(count => count + 1);
      },
    });
  const ownsProject = Boolean(user) && canWrite && !isPro(user);
  useHeader({
    right: ownsProject && <HeaderButton icon="pencil-outline" label="Edit estimate" onPress={edit} />,
  });

  const payback = yearPoints(paybackOf(estimate));
  return (
    <>
      {opening.problem && !changed && <TryAgainBar problem={opening.problem} onPress={opening.reload} />}
      <Screen>
        <View style={styles.heading}>
          <Text accessibilityRole="header" style={[CommonStyles.extraLargeBold, styles.title]}>
            {`${asText(estimate.capacity)} ${t('kwSolarPV')}`}
          </Text>
          {user && <ShareReport proj_id={proj_id} />}
        </View>
        <EstimateFigures estimate={estimate} signedIn={Boolean(user)} />
        {user && canWrite && <CapacityCard key={edits} estimate={estimate} onAsk={estimateFor} />}
        <Card style={styles.words}>
          <Text style={CommonStyles.title}>
            {t('thePvSystemWillCoverAbout')}
            <Text style={[CommonStyles.titleBold, styles.green]}>{` ${asText(estimate.solar_ratio)}% `}</Text>
            {t('ofYourElectricityUsage')}
          </Text>
          <Text style={[CommonStyles.small, styles.note]}>{t('solarInstallationsAreSizedInKilowatts')}</Text>
        </Card>
        <MonthlyGeneration months={estimate.monthArr_FE} />
        <Section title="Payback">
          <BarChart name="Payback" points={payback} {...axisOf(payback)} height={250} labelEvery={5} />
        </Section>
        {notes.map(note => (
          <Text key={note} style={[CommonStyles.small, styles.note]}>
            {note}
          </Text>
        ))}
        {ownsProject && (
          <Button
            title={t('findInstallerForQuote')}
            onPress={() => push('FindMoreInstaller', { projectId: proj_id, isFrom: 2 })}
          />
        )}
      </Screen>
    </>
  );
}

const notes = [
  `* ${t('theSolarEstimationDoneBasedOnAvailableArea')}`,
  `# ${t('taxBenifitInFormOfAcceleratedDepreciation')}`,
  t('pleaseContactAnInstallerForExactSizing'),
];

const styles = StyleSheet.create({
  middle: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  heading: { flexDirection: 'row', alignItems: 'center', minHeight: 44, marginVertical: -6 },
  title: { flex: 1 },
  words: { gap: 6 },
  green: { color: colors.colorGreen },
  note: { color: colors.textGray },
});

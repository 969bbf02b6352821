import { Pressable, StyleSheet, Text } from 'react-native';
import { saysOne } from '#/core/api/flags';
import { send } from '#/core/api/send';
import { tell } from '#/core/api/tell';
import { useServerRecord } from '#/core/api/useServerRecord';
import { t } from '#/core/i18n/translate';
import { push } from '#/core/navigation/navigation';
import type { ScreenProps } from '#/core/navigation/screens';
import { useRights } from '#/core/session/useRights';
import { Slots, storedIn } from '#/ui/attachments/Slots';
import { useAttachments } from '#/ui/attachments/useAttachments';
import { Button } from '#/ui/controls/Button';
import { Chip } from '#/ui/controls/Chip';
import { Fields, rulesOf } from '#/ui/form/Fields';
import { ReadOnly } from '#/ui/form/ReadOnly';
import { useForm } from '#/ui/form/useForm';
import { Screen } from '#/ui/page/Screen';
import { Section } from '#/ui/page/Section';
import { Loaded } from '#/ui/page/states';
import { colors } from '#/ui/theme/colors';
import { CommonStyles, fonts } from '#/ui/theme/CommonStyles';
import { useClose } from '#/ui/unsaved/useUnsavedWork';
import { contactRows, documentParts, fileNames, loanValues, type SolarLoanRecord, toFields } from './loanRecord';

const eligible = { text: 'ELIGIBLE', color: colors.colorGreen };
const notEligible = { text: 'NOT ELIGIBLE', color: colors.colorRed };

/** A customer's request for a solar loan, with its documents. */
export function SolarLoan({ route }: ScreenProps<'SolarLoan'>) {
  const project_id = String(route.params.PROJECT_ID);
  const { canWrite } = useRights(route.params.permissions);
  const record = useServerRecord<{ data?: SolarLoanRecord }>('getLoanData', { project_id }, { refusalMeans: 'empty' });
  return (
    <Loaded from={record}>
      {({ data }) => <LoanForm project_id={project_id} canWrite={canWrite} stored={data || {}} />}
    </Loaded>
  );
}

type Props = { project_id: string; canWrite: boolean; stored: SolarLoanRecord };

function LoanForm({ project_id, canWrite, stored }: Props) {
  const form = useForm(loanValues(stored), rulesOf(contactRows));
  const files = useAttachments(storedIn(fileNames, stored.doc || {}));
  const close = useClose();

  async function save() {
    const values = form.check();
    if (!values) return;
    const outcome = await send('sendLoanData', toFields(project_id, values), { files: files.toSend() });
    if (tell(outcome, { failed: 'Upload failed:' })) close();
  }

  const footer = (canWrite || Boolean(stored.link)) && (
    <>
      {stored.link ? <HandOff webUrl={stored.link} /> : null}
      {canWrite && <Button title={t('submit')} onPress={save} />}
    </>
  );

  return (
    <Screen footer={footer}>
      <ReadOnly when={!canWrite}>
        <Section
          title={t('consumerName')}
          action={<Chip {...(saysOne(stored.is_eligible) ? eligible : notEligible)} />}
        >
          <Fields form={form} rows={contactRows} />
        </Section>
        {documentParts.map(({ title, slots }) => (
          <Section key={title} title={title}>
            <Slots files={files} rows={slots} />
          </Section>
        ))}
      </ReadOnly>
    </Screen>
  );
}

// The whole line takes the tap: the link alone is too small for a finger.
const HandOff = ({ webUrl }: { webUrl: string }) => (
  <Pressable
    accessibilityRole="link"
    onPress={() => push('CustomWebView', { webUrl, title: 'Solar Loan' })}
    style={styles.handOff}
  >
    <Text style={CommonStyles.regular}>
      <Text style={styles.congratulations}>{t('congratulations')}</Text>
      {t('yourDetailsForLoanMsg')} <Text style={styles.link}>{t('clickHereToProceed')}</Text>
    </Text>
  </Pressable>
);

const styles = StyleSheet.create({
  handOff: { minHeight: 44, justifyContent: 'center' },
  congratulations: { color: colors.colorGreen, fontFamily: fonts.bold },
  link: { color: colors.primary, textDecorationLine: 'underline' },
});

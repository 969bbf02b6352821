import { useRef, useState } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { saysOne } from '#/core/api/flags';
import { listOf, type ServerList } from '#/core/api/listOf';
import { send } from '#/core/api/send';
import { tell, toast } from '#/core/api/tell';
import { useOnReply } from '#/core/api/useOnReply';
import { useServerRecord } from '#/core/api/useServerRecord';
import { t } from '#/core/i18n/translate';
import { push } from '#/core/navigation/navigation';
import type { ScreenProps } from '#/core/navigation/screens';
import { useRights } from '#/core/session/useRights';
import { rupees } from '#/core/values/amounts';
import { asNumber, asText } from '#/core/values/conversions';
import { yearFirst } from '#/core/values/dates';
import { MilestoneCard } from '#/domain/payments/MilestoneCard';
import type { Amount, PaymentMilestone } from '#/domain/payments/milestones';
import type { Choice } from '#/ui/choices/choices';
import { Button } from '#/ui/controls/Button';
import { FloatingButton } from '#/ui/controls/FloatingButton';
import { DateField } from '#/ui/dates/DateField';
import { FixedField } from '#/ui/form/FixedField';
import { useForm } from '#/ui/form/useForm';
import { CustomBottomSheet } from '#/ui/overlays/CustomBottomSheet';
import { DetailRow } from '#/ui/page/DetailRow';
import { Screen } from '#/ui/page/Screen';
import { Section } from '#/ui/page/Section';
import { SideBySide } from '#/ui/page/SideBySide';
import { Loaded } from '#/ui/page/states';
import { CommonStyles, fonts } from '#/ui/theme/CommonStyles';
import { toPaisa } from '../money';
import { runsOf } from './richText';

type PaymentPlan = {
  milestone_data?: ServerList<PaymentMilestone>;
  is_add_milestone_button?: unknown;
  /** 0 while the order's date and total have not been given. */
  is_submited?: unknown;
  workorder_confirm_date?: string;
  total_amount?: Amount;
  application_submited_date?: string;
  net_amount?: Amount;
  receive_amount?: Amount;
  pending_amount?: Amount;
  remain_amount_message?: string;
};

type Reply = { msg?: string; result?: PaymentPlan; payment_method?: Choice[]; MiltestoneDropDown?: Choice[] };

const CONFIRMED_DATE = 'Work Order Confirmed Date';

const remainingOf = (plan: PaymentPlan) =>
  Number(toPaisa(asNumber(plan.net_amount) - (asNumber(plan.receive_amount) + asNumber(plan.pending_amount))));

/** The milestones in which a project is paid. They load again whenever the screen comes back. */
export function Payments({ route, navigation }: ScreenProps<'Payments'>) {
  const { PROJECT_ID, permissions } = route.params;
  const project_id = String(PROJECT_ID);
  const { canWrite } = useRights(permissions);
  const [confirming, setConfirming] = useState(false);
  const justConfirmed = useRef(false);

  const record = useServerRecord<Reply>('paymentReminders', { project_id }, { onFocus: true });
  useOnReply(record, ({ msg, result }) => {
    toast(msg);
    const asks = asText(result?.is_submited) === '0' && !justConfirmed.current;
    justConfirmed.current = false;
    if (asks && canWrite && navigation.isFocused()) setConfirming(true);
  });
  const { reply } = record;
  const plan: PaymentPlan = reply?.result || {};

  async function confirmOrder(day: string) {
    const fields = { submbited_date: yearFirst(day), total_milestone_amount: asText(plan.total_amount) };
    if (!tell(await send('paymentReminders', { project_id, ...fields, submit: '1' }))) return;
    setConfirming(false);
    justConfirmed.current = true;
    void record.reload();
  }

  // A milestone opened from a plan that could not be loaded again would be saved with its former amounts.
  const mayEdit = canWrite && !record.problem;
  const forForm = {
    PROJECT_ID,
    paymentMethod: listOf(reply?.payment_method),
    milestoneDropDownData: listOf(reply?.MiltestoneDropDown),
    netAmount: plan.net_amount,
  };
  const add = () => push('PaymentMilstoneScreen', { ...forForm, isFrom: 'add', remainingAmount: remainingOf(plan) });
  const edit = (mileStoneData: PaymentMilestone) => push('PaymentMilstoneScreen', { ...forForm, mileStoneData });

  return (
    <Screen scroll={false}>
      <Loaded from={record}>
        {() => (
          <ScrollView contentContainerStyle={styles.content}>
            <Summary plan={plan} />
            {listOf(plan.milestone_data).map(milestone => (
              <MilestoneCard key={milestone.id} milestone={milestone} onEdit={mayEdit ? edit : undefined} />
            ))}
          </ScrollView>
        )}
      </Loaded>
      {canWrite && (reply ? mayEdit && saysOne(plan.is_add_milestone_button) : !record.loading) && (
        <FloatingButton label="Add milestone" onPress={add} />
      )}
      <CustomBottomSheet isVisible={confirming} toggleModal={() => setConfirming(false)} crossVisible={false}>
        <OrderQuestion plan={plan} onCancel={() => setConfirming(false)} onSubmit={confirmOrder} />
      </CustomBottomSheet>
    </Screen>
  );
}

function Summary({ plan }: { plan: PaymentPlan }) {
  const note = runsOf(asText(plan.remain_amount_message));
  return (
    <Section title={t('paymentSummary')}>
      <View>
        <DetailRow wide label={CONFIRMED_DATE} value={plan.application_submited_date} />
        <DetailRow wide label={t('netPayableAmount')} value={rupees(plan.net_amount)} />
        <DetailRow wide label={t('totalReceivedAmount')} value={rupees(plan.receive_amount)} />
        <DetailRow wide label={t('totalPendingAmount')} value={rupees(plan.pending_amount)} />
      </View>
      {note.length > 0 && (
        <Text style={CommonStyles.small}>
          {note.map(({ text, bold, italic }, place) => (
            <Text key={place} style={[bold && styles.bold, italic && styles.italic]}>
              {text}
            </Text>
          ))}
        </Text>
      )}
    </Section>
  );
}

type QuestionProps = { plan: PaymentPlan; onCancel: () => void; onSubmit: (day: string) => Promise<void> };

function OrderQuestion({ plan, onCancel, onSubmit }: QuestionProps) {
  const form = useForm(
    { day: asText(plan.workorder_confirm_date) },
    { day: day => !yearFirst(day) && 'Select a Date' },
  );

  async function submit() {
    const values = form.check();
    if (values) await onSubmit(values.day);
  }

  return (
    <View style={styles.question}>
      <DateField label={CONFIRMED_DATE} {...form.choice('day')} />
      <FixedField label="Total Amount (₹)" value={plan.total_amount} />
      <SideBySide>
        <Button title={t('cancel')} look="quiet" onPress={onCancel} />
        <Button title={t('submit')} onPress={submit} />
      </SideBySide>
    </View>
  );
}

const styles = StyleSheet.create({
  content: { padding: 16, paddingBottom: 120, gap: 12 }, // the last card can be scrolled clear of the button
  bold: { fontFamily: fonts.bold },
  italic: { fontStyle: 'italic' },
  question: { padding: 20, gap: 16 },
});

import { listOf } from '#/core/api/listOf';
import { push } from '#/core/navigation/navigation';
import type { Id } from '#/core/values/Id';
import { MilestoneCard } from '#/domain/payments/MilestoneCard';
import type { PaymentMilestone } from '#/domain/payments/milestones';
import { DetailRows } from '#/ui/page/DetailRow';
import { Entry } from './Entry';
import type { Payments } from './record';

type Props = { payments: Payments; projectId: Id; mayEdit: boolean };

/** The sums of a project's payments, and its milestones with their receipts. */
export function PaymentDetails({ payments, projectId, mayEdit }: Props) {
  const edit = (milestone: PaymentMilestone) =>
    push('PaymentMilstoneScreen', {
      PROJECT_ID: projectId,
      paymentMethod: listOf(payments.payment_method),
      milestoneDropDownData: listOf(payments.MiltestoneDropDown),
      mileStoneData: milestone,
      netAmount: payments.net_payable_amount,
    });

  return (
    <>
      <Entry title="Payment Summary">
        <DetailRows
          rows={[
            ['Work Order Confirmed Date', payments.work_order_confirmed_date],
            ['Net Payable Amount', payments.net_payable_amount],
            ['Total Received Amount', payments.receive_amount],
            ['Total Pending Amount', payments.pending_amount],
          ]}
        />
      </Entry>
      {listOf(payments.milestone_data).map((milestone, index) => (
        <MilestoneCard key={index} milestone={milestone} onEdit={mayEdit ? edit : undefined} />
      ))}
    </>
  );
}

import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { listOf } from '#/core/api/listOf';
import { push } from '#/core/navigation/navigation';
import { FollowUpCard } from '#/domain/followUps/FollowUpCard';
import type { StageScreenParams } from '#/domain/projects/StageScreenParams';
import { TaskCard } from '#/domain/tasks/TaskCard';
import { IconButton } from '#/ui/controls/IconButton';
import { ReadOnly } from '#/ui/form/ReadOnly';
import { DetailRows } from '#/ui/page/DetailRow';
import { Buildings } from './Buildings';
import { ComplaintCard, DispatchCard, VersionRow } from './cards';
import { commercialDetails, leadDetails, linesOf, projectDetails, workOrderDetails } from './details';
import { PaymentDetails } from './PaymentDetails';
import type { ProjectHistoryData, ShowFlag } from './record';

type Setting = StageScreenParams<'projectId'> & {
  canWrite: boolean;
  canDelete: boolean;
  /** The last load has not brought the record: a form filled from it would save former figures. */
  stale: boolean;
  reload: () => void;
};

type HistorySection = {
  title: string;
  /** Without one the section is always there. */
  flag?: ShowFlag;
  body: (record: ProjectHistoryData, setting: Setting) => ReactNode;
};

export const sections: HistorySection[] = [
  { title: 'Lead Details', body: record => <DetailRows rows={linesOf(leadDetails, record.lead_details)} /> },
  { title: 'Project Details', body: record => <DetailRows rows={linesOf(projectDetails, record.project_details)} /> },
  {
    title: 'Site Survey Details',
    flag: 'site_survey_is_show',
    body: (record, { projectId, permissions }) => (
      <Buildings buildings={listOf(record.site_survey_details)} projectId={projectId} permissions={permissions} />
    ),
  },
  {
    title: 'Commercial Details',
    flag: 'commercial_is_show',
    body: record => <DetailRows rows={linesOf(commercialDetails, record.commercial_details)} />,
  },
  {
    title: 'Work Order Details',
    flag: 'workOrder_is_show',
    body: record => <DetailRows rows={linesOf(workOrderDetails, record.work_order_details)} />,
  },
  {
    title: 'Payment Details',
    flag: 'payment_is_show',
    body: (record, { projectId, canWrite, stale }) => (
      <PaymentDetails payments={record.payments_details || {}} projectId={projectId} mayEdit={canWrite && !stale} />
    ),
  },
  {
    title: 'Proposal Details',
    flag: 'proposal_is_show',
    body: record =>
      listOf(record.proposal_details?.versions).map((version, index) => <VersionRow key={index} version={version} />),
  },
  {
    title: 'Dispatch Material Details',
    flag: 'dispatch_is_show',
    body: (record, { projectId }) => (
      <>
        <IconButton
          icon="download"
          label="Dispatch revisions"
          onPress={() => push('Revision', { PROJECT_ID: projectId })}
          style={styles.revisions}
        />
        {listOf(record.dispatch_material_details?.dispatch_details).map((material, index) => (
          <DispatchCard key={index} material={material} />
        ))}
      </>
    ),
  },
  {
    title: 'O&M Details',
    flag: 'o_m_is_show',
    body: (record, { permissions, reload }) =>
      listOf(record.o_m_details).map((complaint, index) => (
        <ComplaintCard key={index} complaint={complaint} permissions={permissions} onChanged={reload} />
      )),
  },
  {
    title: 'Follow Up Details',
    flag: 'followup_is_show',
    body: record =>
      listOf(record.follow_up_details).map((followUp, index) => (
        <FollowUpCard key={index} followUp={followUp} footnote={followUp.schedule_at} />
      )),
  },
  {
    title: 'Task Details',
    flag: 'task_is_show',
    body: (record, { canWrite, canDelete, stale, reload }) => (
      <ReadOnly when={!canWrite}>
        {listOf(record.task_details).map(task => (
          <TaskCard
            key={task.id}
            task={task}
            title={task.project_name}
            duration={task.duration}
            category={task.task_category}
            description={task.description}
            footnote={task.assign_user}
            date={task.task_date}
            mayEdit={canWrite && !stale}
            mayDelete={canDelete}
            onChanged={reload}
            reloadsOnFocus
          />
        ))}
      </ReadOnly>
    ),
  },
];

const styles = StyleSheet.create({ revisions: { alignSelf: 'flex-end', marginVertical: -6, marginRight: -10 } });

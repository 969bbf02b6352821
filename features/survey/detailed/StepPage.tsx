import type { ComponentType } from 'react';
import { listOf, type ServerList } from '#/core/api/listOf';
import { send } from '#/core/api/send';
import { sendEach } from '#/core/api/sendEach';
import { tell, toast } from '#/core/api/tell';
import { useServerRecord } from '#/core/api/useServerRecord';
import { open } from '#/core/navigation/navigation';
import { useRights } from '#/core/session/useRights';
import { useUser } from '#/core/store/useStore';
import { whileLoading } from '#/core/store/whileLoading';
import { asText } from '#/core/values/conversions';
import { useAttachments } from '#/ui/attachments/useAttachments';
import { Button } from '#/ui/controls/Button';
import { ReadOnly } from '#/ui/form/ReadOnly';
import { type Form, useForm } from '#/ui/form/useForm';
import { Screen } from '#/ui/page/Screen';
import { Loaded } from '#/ui/page/states';
import { photoWording } from '../wording';
import { saveRequest, type Step, type StepParams, type StepRecord } from './step';

/** What the cards of a step are given. */
export type StepCards<Values extends object> = {
  form: Form<Values>;
  files: ReturnType<typeof useAttachments<string>>;
  record: StepRecord | undefined;
};

type Props<Values extends object> = { step: Step<Values>; params: StepParams; cards: ComponentType<StepCards<Values>> };

/** A page of the detailed survey: loads its step, and goes on once the server has it and its photos. */
export function StepPage<Values extends object>(props: Props<Values>) {
  const { step, params } = props;
  const stored = useServerRecord<{ result?: StepRecord | null }>(
    'siteSurveyStep',
    {
      proj_id: String(params.projectId),
      survey_step: step.number,
      building_id: String(params.buildingId),
      action: 'GET_PROJECT_SITE_SURVEY_DATA',
    },
    { okWhen: 'anyCase', refusalMeans: 'empty' },
  );
  return <Loaded from={stored}>{({ result }) => <StepForm {...props} record={result || undefined} />}</Loaded>;
}

const addressesIn = (stored: unknown) => (typeof stored === 'string' ? stored : listOf(stored as ServerList<string>));

function StepForm<Values extends object>({
  step,
  params,
  cards: Cards,
  record,
}: Props<Values> & { record?: StepRecord }) {
  const user = useUser();
  const { canWrite } = useRights(params.permissions);
  const form = useForm(step.valuesOf(record), step.rules);
  const groups = Object.entries(step.photoGroups ?? {});
  const files = useAttachments(Object.fromEntries(groups.map(([group, key]) => [group, addressesIn(record?.[key])])));

  const uploadPhotos = () =>
    sendEach(
      'uploadSurvayImage',
      groups.flatMap(([group]) => files.fresh(group).map(photo => ({ group, photo }))),
      ({ group, photo }) => ({
        fields: {
          proj_id: String(params.projectId),
          image_type: group,
          building_id: String(params.buildingId),
          cus_id: asText(user?.cus_id),
        },
        files: { imagepath: photo },
      }),
      { onAccepted: ({ photo }) => files.markSent(photo) },
    );

  async function save(values: Values) {
    const saved = await send('siteSurveyStep', saveRequest(step, params, values));
    if (saved.kind !== 'ok') return tell(saved, step.wording);
    return tell((await uploadPhotos()).outcome, photoWording) && tell(saved, step.wording);
  }

  async function goOn() {
    if (!canWrite) return open(step.next(params));
    const values = form.check();
    const question = step.unanswered?.(form.values);
    if (question) return toast(question);
    if (values && (await whileLoading(() => save(values)))) open(step.next(params));
  }

  return (
    <Screen footer={<Button title={step.number === '4' && canWrite ? 'Submit' : 'Next'} onPress={goOn} />}>
      <ReadOnly when={!canWrite}>
        <Cards form={form} files={files} record={record} />
      </ReadOnly>
    </Screen>
  );
}

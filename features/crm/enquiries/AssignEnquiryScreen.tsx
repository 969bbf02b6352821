import { useState } from 'react';
import { listOf } from '#/core/api/listOf';
import { send } from '#/core/api/send';
import { tell, toast } from '#/core/api/tell';
import { useServerRecord } from '#/core/api/useServerRecord';
import { t } from '#/core/i18n/translate';
import type { ScreenProps } from '#/core/navigation/screens';
import { asText } from '#/core/values/conversions';
import type { Id } from '#/core/values/Id';
import { toggled } from '#/core/values/toggled';
import { CoworkerCard } from '#/domain/coworkers/CoworkerCard';
import { Button } from '#/ui/controls/Button';
import { Screen } from '#/ui/page/Screen';
import { Loaded } from '#/ui/page/states';

type EnquiryCoWorker = { customer_id: Id; name: string | null; email: string | null; is_assign: unknown };

/** Hands an enquiry to one or more co-workers. */
export function AssignEnquiryScreen({ route, navigation }: ScreenProps<'AssignEnquiryScreen'>) {
  const inquery_id = String(route.params.ENQUIRYId);
  const offered = useServerRecord<{ result?: EnquiryCoWorker[] }>(
    'getCoWorkersList',
    { inquery_id },
    { okWhen: 'result', isList: true },
  );
  const coworkers = listOf(offered.reply?.result);
  const [chosen, setChosen] = useState<string[]>([]);

  // The server has a row drawn ticked by an empty mark. It is sent only when the user chooses it.
  const isTicked = ({ customer_id, is_assign }: EnquiryCoWorker) =>
    is_assign === '' || chosen.includes(asText(customer_id));

  const toggle = ({ customer_id }: EnquiryCoWorker) => setChosen(toggled(chosen, asText(customer_id)));

  async function submit() {
    if (!chosen.length) toast('Select at least one Co-Worker');
    else if (tell(await send('assignEnquiry', { inquery_id, cust_id: chosen }))) navigation.goBack();
  }

  return (
    <Screen footer={<Button title={t('submit')} dim={!chosen.length} onPress={submit} />}>
      <Loaded from={offered}>
        {() => <CoworkerCard coworkers={coworkers} nameOf={({ name }) => name} isTicked={isTicked} onPress={toggle} />}
      </Loaded>
    </Screen>
  );
}

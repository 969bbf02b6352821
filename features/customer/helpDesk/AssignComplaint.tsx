import { useState } from 'react';
import { listOf } from '#/core/api/listOf';
import { send } from '#/core/api/send';
import { tell, toast } from '#/core/api/tell';
import { useServerRecord } from '#/core/api/useServerRecord';
import { t } from '#/core/i18n/translate';
import type { ScreenProps } from '#/core/navigation/screens';
import { asText } from '#/core/values/conversions';
import type { Id } from '#/core/values/Id';
import { CoworkerCard } from '#/domain/coworkers/CoworkerCard';
import { sameId } from '#/ui/choices/choices';
import { Button } from '#/ui/controls/Button';
import { Screen } from '#/ui/page/Screen';
import { Loaded } from '#/ui/page/states';

type ServiceCoworker = { id: Id; text: string | null; email: string | null; selected: unknown };

/** Hands a ticket to one of the co-workers of the service. */
export function AssignComplaint({ route, navigation }: ScreenProps<'AssignComplaint'>) {
  const project_id = asText(route.params.project_id);
  const ticket_id = asText(route.params.ticket_id);
  const offered = useServerRecord<{ result?: ServiceCoworker[] }>(
    'serviceCoworkerList',
    { project_id, ticket_id },
    { okWhen: 'result', isList: true },
  );
  const coworkers = listOf(offered.reply?.result);
  const [coworker, setCoworker] = useState('');

  async function assign() {
    if (!coworker) return toast('Select a Complaint');
    const outcome = await send('assignTicket', { project_id, coworker, ticket_id }, { okWhen: 'anyCase' });
    if (tell(outcome)) navigation.goBack();
  }

  return (
    <Screen footer={<Button title={t('assign')} dim={!coworker} onPress={assign} />}>
      <Loaded from={offered}>
        {() => (
          <CoworkerCard
            single
            coworkers={coworkers}
            nameOf={({ text }) => text}
            // The server's empty mark only draws a tick.
            isTicked={({ id, selected }) => selected === '' || sameId(id, coworker)}
            onPress={({ id }) => setCoworker(sameId(id, coworker) ? '' : asText(id))}
          />
        )}
      </Loaded>
    </Screen>
  );
}

import { useState } from 'react';
import { isOne } from '#/core/api/flags';
import type { ServerList } from '#/core/api/listOf';
import { send } from '#/core/api/send';
import { tell } from '#/core/api/tell';
import { t } from '#/core/i18n/translate';
import type { ScreenProps } from '#/core/navigation/screens';
import { useUser } from '#/core/store/useStore';
import { asText } from '#/core/values/conversions';
import { today, yearFirst } from '#/core/values/dates';
import { ChoiceField } from '#/ui/choices/ChoiceField';
import { choicesFrom } from '#/ui/choices/choices';
import { Button } from '#/ui/controls/Button';
import { DateField } from '#/ui/dates/DateField';
import { TimeField } from '#/ui/dates/TimeField';
import { useForm } from '#/ui/form/useForm';
import { SheetScreen } from '#/ui/overlays/SheetScreen';
import { toFields, type VisitPurpose, visitRules, visitValues } from './visit';

/** Schedules a visit, or moves, acknowledges or completes one, as far as the server offers that. */
export function VisitBottomScreen({ route: { params }, navigation }: ScreenProps<'VisitBottomScreen'>) {
  const isNew = params.type === 'CREATE';
  const visit = isNew ? undefined : params.edit_item;
  const purposes = useUser()?.scheduleVisit as ServerList<VisitPurpose>;
  const form = useForm(visitValues(visit), visitRules);
  const [firstDay] = useState(today);

  async function handleScheduleVisit() {
    const values = form.check();
    if (values && tell(await send('scheduleVisit', toFields(params, values)))) navigation.goBack();
  }

  async function mark(action: 'completion' | 'acknowledge') {
    if (tell(await send('updateStatusScheduledVisit', { action, sid: asText(visit?.sid) }))) navigation.goBack();
  }

  const buttons = isOne(visit?.is_completion) ? (
    <Button title={t('completion')} onPress={() => mark('completion')} />
  ) : (
    <>
      {(isNew || isOne(visit?.is_reschedule)) && (
        <Button title={t(isNew ? 'scheduleVisit' : 'reScheduleVisit')} onPress={handleScheduleVisit} />
      )}
      {isOne(visit?.is_acknowledge) && (
        <Button title={t('aknowledge')} look="quiet" onPress={() => mark('acknowledge')} />
      )}
    </>
  );

  return (
    <SheetScreen title={t('scheduleVisit')} footer={buttons}>
      <ChoiceField
        label="Select Visit Type"
        title="Select Visit Type"
        choices={choicesFrom(purposes, 'schedule_visit_purpose_id', 'schedule_visit_purpose')}
        shown={asText(visit?.schedule_visit_purpose)}
        {...form.choice('purposeId')}
      />
      <DateField
        label={t('date')}
        min={firstDay}
        {...form.choice('day')}
        onChange={day => form.set.day(yearFirst(day))}
      />
      <TimeField label="Time" {...form.choice('time')} />
    </SheetScreen>
  );
}

import { useState } from 'react';
import { saysOne } from '#/core/api/flags';
import { send } from '#/core/api/send';
import { tell, toast } from '#/core/api/tell';
import { useStable } from '#/core/api/useStable';
import { type FileRecord, isStored } from '#/core/files/fileRecord';
import { t } from '#/core/i18n/translate';
import type { ScreenProps } from '#/core/navigation/screens';
import { holdMessages } from '#/core/notifications/push';
import { useRights } from '#/core/session/useRights';
import { useUser } from '#/core/store/useStore';
import { asText } from '#/core/values/conversions';
import { Button } from '#/ui/controls/Button';
import { ReadOnly } from '#/ui/form/ReadOnly';
import { Screen } from '#/ui/page/Screen';
import { useHeader } from '#/ui/page/useHeader';
import { useUnsavedWork } from '#/ui/unsaved/useUnsavedWork';
import { INVALID_QUANTITIES } from './assignment';
import { ChecklistCardComponent } from './ChecklistCardComponent';
import { hasValidQuantity, type HeldItem, heldItemsOf, toFields } from './progress';
import { uploadItemPhotos } from './uploadItemPhotos';

/** How far the activities of one assigned group have come. */
export function AssignedChecklistsScreen({ route }: ScreenProps<'AssignedChecklistsScreen'>) {
  const { item: group, projectId, permissions } = route.params;
  const project_id = String(projectId);
  const { canWrite } = useRights(permissions);
  const isAdmin = saysOne(useUser()?.is_admin);
  const [items, setItems] = useState(() => heldItemsOf(group));
  const [accepted, setAccepted] = useState<FileRecord[]>([]);
  const files = items.flatMap(({ checklistImage }) => checklistImage);
  const close = useUnsavedWork(files.some(file => !isStored(file) && !accepted.includes(file)));
  useHeader({ title: asText(group.text) });

  const update = useStable((changed: HeldItem) =>
    setItems(held => held.map(item => (item.id === changed.id ? changed : item))),
  );

  // The screen takes input while the files go out: a change made meanwhile keeps it open.
  const finish = useStable((submitted: HeldItem[]) => submitted === items && close());

  async function submit() {
    if (!items.every(hasValidQuantity)) return toast(INVALID_QUANTITIES);
    const outcome = await send('assignDatesAndStatus', toFields(project_id, items, isAdmin), { okWhen: 'anyCase' });
    if (!tell(outcome) || !files.length) return;
    const release = holdMessages(); // no overlay holds them here, and `finish` would close a message's screen
    const uploads = uploadItemPhotos(project_id, items, file => setAccepted(known => [...known, file]));
    if (await uploads.finally(release)) finish(items);
  }

  return (
    <Screen footer={canWrite && <Button title={t('submit')} onPress={submit} />}>
      <ReadOnly when={!canWrite}>
        {items.map(item => (
          <ChecklistCardComponent key={item.id} chekclistItem={item} onUpdateItem={update} />
        ))}
      </ReadOnly>
    </Screen>
  );
}

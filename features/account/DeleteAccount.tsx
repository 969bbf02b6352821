import { useState } from 'react';
import { listOf } from '#/core/api/listOf';
import { send } from '#/core/api/send';
import { tell } from '#/core/api/tell';
import { useServerRecord } from '#/core/api/useServerRecord';
import { t } from '#/core/i18n/translate';
import type { Choice } from '#/ui/choices/choices';
import { ChoiceSheet } from '#/ui/choices/ChoiceSheet';
import { Button } from '#/ui/controls/Button';

/** Asks why the account shall go and has a code sent. Nothing is deleted before the user has entered that code. */
export function DeleteAccount({ onCodeSent }: { onCodeSent: (reason: Choice['id']) => void }) {
  const [asks, setAsks] = useState(false);
  const reasons = useServerRecord<{ data?: Choice[] }>(
    'deleteReasons',
    { random: 'xyz' },
    { isList: true, neverEdited: true, when: asks },
  );

  async function choose({ id }: Choice) {
    setAsks(false);
    if (tell(await send('deleteAccount', { delete_comment: String(id), is_delete: '1' }))) onCodeSent(id);
  }

  return (
    <>
      <Button title={t('deleteAccount')} look="plainDanger" onPress={() => setAsks(true)} />
      <ChoiceSheet
        title={t('DeleteReason')}
        open={asks}
        onClose={() => setAsks(false)}
        choices={listOf(reasons.reply?.data)}
        from={reasons}
        onChoose={choose}
      />
    </>
  );
}

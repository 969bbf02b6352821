import { useState } from 'react';
import { send } from '#/core/api/send';
import { messageOf, tell, toast } from '#/core/api/tell';
import { openFile } from '#/core/files/documents';
import { t } from '#/core/i18n/translate';
import { EmailVerification } from '#/core/values/validators';
import { IconButton } from '#/ui/controls/IconButton';
import { FieldOrder } from '#/ui/form/FieldOrder';
import { FloatingTextInput } from '#/ui/form/FloatingTextInput';
import { useForm } from '#/ui/form/useForm';
import { DialogBox } from '#/ui/overlays/DialogBox';
import { Layer } from '#/ui/overlays/Layer';
import { colors } from '#/ui/theme/colors';

const NO_FILE = 'No data in response';

/** The two ways in which a report leaves the app: by mail, and as a file. */
export function ShareReport({ proj_id }: { proj_id: string }) {
  const [mailing, setMailing] = useState(false);

  async function share() {
    const outcome = await send('sendProjectReportToCustomer', { proj_id, is_download: '1' });
    if (!tell(outcome, { ok: null, failed: messageOf(outcome) ?? NO_FILE })) return;
    const address = outcome.reply.msg ?? '';
    await openFile(address);
    toast(address || NO_FILE);
  }

  return (
    <>
      <IconButton
        icon="email-outline"
        label="Mail the report"
        color={colors.primary}
        onPress={() => setMailing(true)}
      />
      <IconButton icon="share-variant" label="Share the report" color={colors.primary} onPress={() => void share()} />
      {mailing && <EmailInputModal proj_id={proj_id} onClose={() => setMailing(false)} />}
    </>
  );
}

function emailRule(email: string) {
  if (!email.trim()) return 'Please enter a valid email.';
  return !EmailVerification(email) && 'Please enter a valid email address.';
}

function EmailInputModal({ proj_id, onClose }: { proj_id: string; onClose: () => void }) {
  const form = useForm({ email: '' }, { email: emailRule });

  async function submit() {
    const values = form.check();
    if (values && tell(await send('sendProjectReportToCustomer', { proj_id, email: values.email }))) onClose();
  }

  return (
    <Layer visible onClose={onClose} closeOnBackdrop={false} place="centre">
      <DialogBox
        title={t('enterEmail')}
        text={t('pleaseEnterTheEmailAddressToSendTheReport')}
        choices={[{ label: t('cancel') }, { label: 'Submit', look: 'main' }]}
        answer={choice => (choice ? void submit() : onClose())}
      >
        <FieldOrder onSubmit={submit}>
          <FloatingTextInput
            label={t('enterEmail')}
            keyboardType="email-address"
            autoCapitalize="none"
            autoComplete="email"
            containerStyle={belowWords}
            {...form.text('email')}
          />
        </FieldOrder>
      </DialogBox>
    </Layer>
  );
}

const belowWords = { marginTop: 12 };

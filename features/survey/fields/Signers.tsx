import type { FileMap, FileRecord } from '#/core/files/fileRecord';
import type { useAttachments } from '#/ui/attachments/useAttachments';
import { SignatureField } from '#/ui/drawing/SignatureField';
import { FloatingTextInput } from '#/ui/form/FloatingTextInput';
import type { Form } from '#/ui/form/useForm';
import { SideBySide } from '#/ui/page/SideBySide';

/** Who has signed, under the server's names and in their order. */
export type SignerNames = {
  customer_name: string;
  customer_designation: string;
  surveyer_name: string;
  designation: string;
};

type Signatures = Pick<
  ReturnType<typeof useAttachments<'customer_signature' | 'surveyor_signature'>>,
  'slot' | 'fresh'
>;

const named = ([file]: FileRecord[], name: string) => file && { ...file, name };

/** The signatures that the server doesn't have yet. */
export const signaturesToSend = (files: Signatures): FileMap => ({
  customer_signature: named(files.fresh('customer_signature'), 'customerSignature.png'),
  surveyor_signature: named(files.fresh('surveyor_signature'), 'surveyorSignature.png'),
});

/** The customer at the left and the surveyor at the right: signature, name and designation. */
export function Signers({ form, files }: { form: Form<SignerNames>; files: Signatures }) {
  return (
    <>
      <SideBySide>
        <SignatureField
          fullScreen
          title="Customer Signature"
          type="Customer Signature"
          {...files.slot('customer_signature')}
        />
        <SignatureField
          fullScreen
          title="Surveyor Signature"
          type="Surveyor Signature"
          {...files.slot('surveyor_signature')}
        />
      </SideBySide>
      <SideBySide>
        <FloatingTextInput label="Customer Name" autoCapitalize="words" {...form.text('customer_name')} />
        <FloatingTextInput label="Surveyor Name" autoCapitalize="words" {...form.text('surveyer_name')} />
      </SideBySide>
      <SideBySide>
        <FloatingTextInput label="Designation" {...form.text('customer_designation')} />
        <FloatingTextInput label="Designation" {...form.text('designation')} />
      </SideBySide>
    </>
  );
}

import { FieldOrder } from '#/ui/form/FieldOrder';
import { FloatingTextInput } from '#/ui/form/FloatingTextInput';
import { required, useForm } from '#/ui/form/useForm';
import { DialogBox } from '#/ui/overlays/DialogBox';
import { Layer } from '#/ui/overlays/Layer';

type Props = { isVisible: boolean; onCancel: () => void; onSubmit: (remarks: string) => unknown };

/** Asks why an order is rejected. It keeps the text, so that a refused rejection can be sent again. */
export function RemarksModal({ isVisible, onCancel, onSubmit }: Props) {
  const form = useForm({ remarks: '' }, { remarks: required('Remarks cannot be empty.') });

  function submit() {
    const values = form.check();
    if (values) onSubmit(values.remarks);
  }

  return (
    <Layer visible={isVisible} onClose={onCancel} place="centre">
      <DialogBox title="Enter Remarks for Rejection" choices={[{ label: 'Submit', look: 'main' }]} answer={submit}>
        <FieldOrder onSubmit={submit}>
          <FloatingTextInput label="Remarks" required {...form.text('remarks')} />
        </FieldOrder>
      </DialogBox>
    </Layer>
  );
}

import { ScrollView, StyleSheet } from 'react-native';
import { asText } from '#/core/values/conversions';
import { AddImage } from '#/ui/attachments/AddImage';
import { useAttachments } from '#/ui/attachments/useAttachments';
import { ChoiceField } from '#/ui/choices/ChoiceField';
import { type Choice, choiceOf } from '#/ui/choices/choices';
import { Button } from '#/ui/controls/Button';
import { FloatingTextInput } from '#/ui/form/FloatingTextInput';
import { useForm } from '#/ui/form/useForm';
import { CustomBottomSheet } from '#/ui/overlays/CustomBottomSheet';
import type { RouteStop } from '../routeDetail';

/** The reason, the remarks and the photo of a visit: empty, or as a completed stop has them. */
export function useComment(reasons: Choice[] = [], stop?: RouteStop) {
  const form = useForm({ remarks: asText(stop?.comments), reason_id: asText(choiceOf(reasons, stop?.reason_id)?.id) });
  const files = useAttachments({ remark_photo: stop?.remark_photo });
  return { reasons, form, files };
}

type Props = {
  comment: ReturnType<typeof useComment>;
  visible: boolean;
  onClose: () => void;
  button: string;
  onSubmit: () => unknown;
};

/** Asks how the visit of a stop went. */
export function CommentSheet({ comment: { reasons, form, files }, visible, onClose, button, onSubmit }: Props) {
  return (
    <CustomBottomSheet isVisible={visible} toggleModal={onClose} title="Add your Comment">
      <ScrollView contentContainerStyle={styles.form} keyboardShouldPersistTaps="handled">
        <ChoiceField label="Reason" title="" choices={reasons} {...form.choice('reason_id')} />
        <FloatingTextInput label="Remarks" {...form.text('remarks')} />
        <AddImage name="Photos" cameraEnabled galleryEnabled remoteFileDelete {...files.slot('remark_photo')} />
        <Button title={button} onPress={onSubmit} />
      </ScrollView>
    </CustomBottomSheet>
  );
}

const styles = StyleSheet.create({ form: { padding: 16, gap: 12 } });

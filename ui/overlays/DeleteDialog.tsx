import { DialogBox } from './DialogBox';
import { Layer } from './Layer';

type Props = {
  visible: boolean;
  onDelete: () => void;
  onCancel: () => void;
  title?: string;
  message?: string;
  leftButtonName?: string;
  rightButtonName?: string;
};

/** The question of `confirm` before something is removed, for an owner that shows and hides it. */
export function DeleteDialog({
  visible,
  onDelete,
  onCancel,
  title = 'Confirm Delete',
  message = 'Are you sure you want to delete this item?',
  leftButtonName = 'Cancel',
  rightButtonName = 'Delete',
}: Props) {
  return (
    <Layer visible={visible} onClose={onCancel} closeOnBackdrop={false} place="centre">
      <DialogBox
        title={title}
        text={message}
        choices={[{ label: leftButtonName }, { label: rightButtonName, look: 'danger' }]}
        answer={choice => (choice ? onDelete() : onCancel())}
      />
    </Layer>
  );
}

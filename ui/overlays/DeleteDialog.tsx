import { StyleSheet, Text, View } from 'react-native';
import { Button } from '#/ui/controls/Button';
import { colors } from '#/ui/theme/colors';
import { CommonStyles, fonts } from '#/ui/theme/CommonStyles';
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

/** Asks before something is removed. Its owner shows and hides it. */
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
    <Layer visible={visible} onClose={onCancel} closeOnBackdrop={false} place="fill">
      <View style={styles.cover}>
        <View style={styles.box} accessibilityRole="alert">
          <Text style={styles.title}>{title}</Text>
          <Text style={[CommonStyles.title, styles.message]}>{message}</Text>
          <View style={styles.buttons}>
            <Button title={leftButtonName} onPress={onCancel} style={[styles.button, styles.cancel]} />
            <Button title={rightButtonName} look="danger" onPress={onDelete} style={styles.button} />
          </View>
        </View>
      </View>
    </Layer>
  );
}

const styles = StyleSheet.create({
  cover: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: colors.black },
  box: {
    width: '80%',
    maxWidth: 420,
    padding: 20,
    borderRadius: 8,
    alignItems: 'center',
    backgroundColor: colors.white,
  },
  title: { marginBottom: 10, fontFamily: fonts.bold, fontSize: 18, color: colors.black },
  message: { marginBottom: 20, textAlign: 'center' },
  buttons: { flexDirection: 'row', alignSelf: 'stretch', gap: 10 },
  button: { flex: 1, paddingHorizontal: 8, borderRadius: 8 },
  cancel: { backgroundColor: colors.textGray },
});

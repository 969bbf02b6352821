import { useState } from 'react';
import { Pressable, StyleSheet, Text, useWindowDimensions } from 'react-native';
import { Icon } from '#/ui/controls/Icon';
import { CustomBottomSheet } from '#/ui/overlays/CustomBottomSheet';
import { colors } from '#/ui/theme/colors';
import { CommonStyles } from '#/ui/theme/CommonStyles';
import { agreesToLeave } from '#/ui/unsaved/LeaveGuard';
import { CustomSignaturePad } from './CustomSignaturePad';
import { keepPicture, signatureName } from './useDrawing';

type Props = {
  title?: string;
  plusRequired?: boolean;
  /** Whether the pad is open; the form keeps it. */
  isVisible?: boolean;
  /** Asked to open and to close the pad. */
  toggleModal?: () => void;
  /** Gets the address of each saved signature. */
  onSignatureSave?: (uri: string, signatureType: string) => void;
  /** Names the signature and its file, such as "Consumer Signature". */
  signatureType?: string;
};

/** A signature in a form: its title row and the pad that rises from below. */
export function AddSignature({
  title,
  plusRequired = false,
  isVisible = false,
  toggleModal = () => {},
  onSignatureSave,
  signatureType = '',
}: Props) {
  const { height } = useWindowDimensions();
  const [signed, setSigned] = useState(false);

  // The hand that signs easily touches the screen beside the pad.
  async function close() {
    if (!signed || (await agreesToLeave())) toggleModal();
  }

  async function save(signature: string) {
    const uri = await keepPicture(signatureName(signatureType), signature);
    if (!uri) return; // the user knows, and the signature stays on the pad
    toggleModal();
    onSignatureSave?.(uri, signatureType);
  }

  return (
    <>
      {(title || plusRequired) && (
        <Pressable
          accessibilityRole="button"
          accessibilityLabel={title || 'Add signature'}
          onPress={toggleModal}
          style={styles.row}
        >
          <Text style={[CommonStyles.titleBold, styles.title]}>{title}</Text>
          {plusRequired && <Icon name="plus-circle" size={30} color={colors.primary} />}
        </Pressable>
      )}
      <CustomBottomSheet isVisible={isVisible} toggleModal={close} title={signatureType} height={height * 0.56}>
        <CustomSignaturePad onOK={save} onSigned={setSigned} />
      </CustomBottomSheet>
    </>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', minHeight: 44 },
  title: { flex: 1 },
});

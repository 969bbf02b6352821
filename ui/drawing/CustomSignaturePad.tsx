import { useEffect } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { toast } from '#/core/api/tell';
import { Button } from '#/ui/controls/Button';
import { colors } from '#/ui/theme/colors';
import { CommonStyles } from '#/ui/theme/CommonStyles';
import { DrawingSurface } from './DrawingSurface';
import { useDrawing } from './useDrawing';

type Props = { onOK: (signature: string) => unknown; onSigned?: (hasStrokes: boolean) => void };

/** A pad to sign on. `onOK` gets the signature as the data URL of a PNG; a pad without strokes hands nothing over. */
export function CustomSignaturePad({ onOK, onSigned }: Props) {
  const drawing = useDrawing();
  const hasStrokes = drawing.strokes.length > 0;
  useEffect(() => onSigned?.(hasStrokes), [onSigned, hasStrokes]);

  async function save() {
    if (!drawing.strokes.length) return toast('Please sign first.');
    const signature = await drawing.picture();
    if (signature) await onOK(signature);
  }

  return (
    <View style={styles.pad}>
      <DrawingSurface drawing={drawing} label="Signature" />
      <Text style={[CommonStyles.regular, styles.hint]}>Sign Above</Text>
      <View style={styles.buttons}>
        <Button title="Clear" look="quiet" onPress={drawing.clear} style={styles.button} />
        <Button title="Save" onPress={save} style={styles.button} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  pad: { flex: 1 },
  hint: {
    marginHorizontal: 20,
    paddingVertical: 8,
    textAlign: 'center',
    color: colors.textGray,
    borderTopWidth: 1,
    borderTopColor: colors.upDownImgColor,
  },
  buttons: { flexDirection: 'row', gap: 12, paddingHorizontal: 16, paddingBottom: 16 },
  button: { flex: 1 },
});

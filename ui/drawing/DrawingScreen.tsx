import { useLayoutEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { toast } from '#/core/api/tell';
import { alertUser } from '#/core/dialogs';
import type { ScreenProps } from '#/core/navigation/screens';
import { mayAddFiles } from '#/ui/attachments/mayAddFiles';
import { Button } from '#/ui/controls/Button';
import { Screen } from '#/ui/page/Screen';
import { TwoCornerIcon } from '#/ui/page/TwoCornerIcon';
import { useHeader } from '#/ui/page/useHeader';
import { useUnsavedWork } from '#/ui/unsaved/useUnsavedWork';
import { DrawingSurface } from './DrawingSurface';
import { DrawingTools, firstPen } from './DrawingTools';
import { keepPicture, signatureName, useDrawing } from './useDrawing';

const FOLDER = 'SketchCanvas';

async function mayKeepPictures() {
  if (await mayAddFiles()) return true;
  await alertUser('Permission Required', 'Please grant storage permission to save.');
  return false;
}

/** The whole screen to draw a sketch on, or to sign. The picture goes back to the caller as a file. */
export function DrawingScreen({ route, navigation }: ScreenProps<'DrawingScreen'>) {
  const { onGoBack, isSignature = false, signatureType } = route.params;
  const drawing = useDrawing();
  const [pen, setPen] = useState(firstPen);
  const saving = useRef(false);
  const close = useUnsavedWork(drawing.strokes.length > 0);

  async function save() {
    if (!drawing.strokes.length) return toast(isSignature ? 'Please sign first.' : 'Nothing is drawn yet.');
    if (saving.current) return;
    saving.current = true;
    const uri = await keep().finally(() => (saving.current = false));
    if (!uri) return; // the user knows, and the drawing stays
    onGoBack(uri, signatureType);
    close();
  }

  async function keep() {
    if (!(await mayKeepPictures())) return;
    const name = isSignature ? signatureName(signatureType ?? '') : `drawing_${Date.now()}.png`;
    const picture = await drawing.picture();
    return picture && keepPicture(`${FOLDER}/${name}`, picture);
  }

  useHeader({
    right: !isSignature && (
      <TwoCornerIcon
        filterIcon="undo"
        onFilterPress={drawing.undo}
        secondIcon="content-save-outline"
        onSecondIconPress={() => void save()}
        labels={['Undo', 'Save']}
      />
    ),
  });
  // A stroke from the screen's edge is no way back.
  useLayoutEffect(() => navigation.setOptions({ gestureEnabled: false }), [navigation]);

  const footer = isSignature ? (
    <View style={styles.buttons}>
      <Button title="Clear" look="quiet" onPress={drawing.clear} style={styles.button} />
      <Button title="Save" onPress={save} style={styles.button} />
    </View>
  ) : (
    <DrawingTools pen={pen} onChange={setPen} onClear={drawing.clear} />
  );

  return (
    <Screen scroll={false} footer={footer}>
      <DrawingSurface
        drawing={drawing}
        color={pen.erasing ? '#FFFFFF' : pen.color}
        width={pen.width}
        label={isSignature ? 'Signature' : 'Drawing'}
      />
    </Screen>
  );
}

const styles = StyleSheet.create({
  buttons: { flexDirection: 'row', gap: 12 },
  button: { flex: 1 },
});

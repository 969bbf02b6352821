import { useEffect, useLayoutEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { toast } from '#/core/api/tell';
import { alertUser } from '#/core/dialogs';
import type { ScreenProps } from '#/core/navigation/screens';
import { mayAddFiles } from '#/ui/attachments/mayAddFiles';
import { Button } from '#/ui/controls/Button';
import { Screen } from '#/ui/page/Screen';
import { TwoCornerIcon } from '#/ui/page/TwoCornerIcon';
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

  async function save() {
    if (!drawing.strokes.length) return toast(isSignature ? 'Please sign first.' : 'Nothing is drawn yet.');
    if (saving.current) return;
    saving.current = true;
    const uri = await keep().finally(() => (saving.current = false));
    if (!uri) return; // the user knows, and the drawing stays
    onGoBack(uri, signatureType);
    navigation.goBack();
  }

  async function keep() {
    if (!(await mayKeepPictures())) return;
    const name = isSignature ? signatureName(signatureType ?? '') : `drawing_${Date.now()}.png`;
    const picture = await drawing.picture();
    return picture && keepPicture(`${FOLDER}/${name}`, picture);
  }

  // The header keeps its buttons; they act on the drawing as it is when they are pressed.
  const actions = useRef({ save, undo: drawing.undo });
  useEffect(() => {
    actions.current = { save, undo: drawing.undo };
  });
  useLayoutEffect(() => {
    navigation.setOptions({
      gestureEnabled: false, // a stroke from the screen's edge is no way back
      headerRight: isSignature
        ? undefined
        : () => (
            <TwoCornerIcon
              filterIcon="undo"
              onFilterPress={() => actions.current.undo()}
              secondIcon="content-save-outline"
              onSecondIconPress={() => void actions.current.save()}
              labels={['Undo', 'Save']}
            />
          ),
    });
  }, [navigation, isSignature]);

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

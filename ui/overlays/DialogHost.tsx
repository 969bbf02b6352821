import { type ReactNode, useEffect, useRef } from 'react';
import { Keyboard, ScrollView, StyleSheet, Text, View } from 'react-native';
import { type Dialog, useDialog } from '#/core/dialogs';
import { focusOn } from '#/platform/focusOn';
import { Button } from '#/ui/controls/Button';
import { useBackPress } from '#/ui/page/useBackPress';
import { colors } from '#/ui/theme/colors';
import { CommonStyles } from '#/ui/theme/CommonStyles';

/** Draws the app's alerts and questions. The platform's own do nothing in a browser. */
export function DialogHost() {
  const dialog = useDialog();
  return dialog && <DialogCard dialog={dialog} />;
}

/** What dialogs lie over. While one is open, a screen reader finds the dialog alone. */
export function BehindDialogs({ children }: { children: ReactNode }) {
  return (
    <View style={styles.behind} aria-hidden={useDialog() !== undefined}>
      {children}
    </View>
  );
}

function DialogCard({ dialog }: { dialog: Dialog }) {
  const words = useRef<View>(null);
  useBackPress(true, () => dialog.insists || dialog.answer(0));

  useEffect(() => {
    Keyboard.dismiss(); // it would cover the buttons, and its Return would act behind the dialog
    focusOn(words.current!);
  }, [dialog]);

  return (
    <View style={styles.cover} accessibilityViewIsModal>
      <View style={styles.card}>
        <ScrollView style={styles.scroll}>
          <View ref={words} accessible accessibilityRole="alert" tabIndex={-1} style={styles.words}>
            <Text style={CommonStyles.extraLargeBold}>{dialog.title}</Text>
            {dialog.text && <Text style={[CommonStyles.title, styles.text]}>{dialog.text}</Text>}
          </View>
        </ScrollView>
        <View style={styles.buttons}>
          {dialog.choices.map(({ label, look = 'plain' }, index) => (
            <Button key={label} title={label} look={look} onPress={() => dialog.answer(index)} style={styles.button} />
          ))}
        </View>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  behind: { flex: 1 },
  cover: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    padding: 24,
    backgroundColor: 'rgba(0, 0, 0, 0.5)',
  },
  card: {
    width: '100%',
    maxWidth: 420,
    maxHeight: '100%',
    padding: 20,
    borderRadius: 12,
    backgroundColor: colors.white,
  },
  scroll: { flexGrow: 0 },
  words: { outlineStyle: 'none' as never },
  text: { marginTop: 10, lineHeight: 22 },
  buttons: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'flex-end', gap: 8, marginTop: 20 },
  button: { minHeight: 44, minWidth: 80, paddingHorizontal: 16 },
});

import { type ReactNode, useEffect, useRef } from 'react';
import { Keyboard, Pressable, ScrollView, StyleSheet, Text, View } from 'react-native';
import { type Choice, type Dialog, useDialog } from '#/core/dialogs';
import { focusOn } from '#/platform/focusOn';
import { colors } from './theme/colors';
import { CommonStyles } from './theme/CommonStyles';
import { useBackPress } from './useBackPress';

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
          {dialog.choices.map((choice, index) => (
            <DialogButton key={choice.label} choice={choice} onPress={() => dialog.answer(index)} />
          ))}
        </View>
      </View>
    </View>
  );
}

function DialogButton({ choice, onPress }: { choice: Choice; onPress: () => void }) {
  const look = choice.look ?? 'plain';
  return (
    <Pressable accessibilityRole="button" onPress={onPress} style={({ pressed }) => [styles.button, fills[look], pressed && styles.pressed]}>
      <Text style={[CommonStyles.titleBold, look === 'plain' ? styles.plainLabel : styles.label]}>{choice.label}</Text>
    </Pressable>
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
  card: { width: '100%', maxWidth: 420, maxHeight: '100%', padding: 20, borderRadius: 12, backgroundColor: colors.white },
  scroll: { flexGrow: 0 },
  words: { outlineStyle: 'none' as never },
  text: { marginTop: 10, lineHeight: 22 },
  buttons: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'flex-end', gap: 8, marginTop: 20 },
  button: { minHeight: 44, minWidth: 80, paddingHorizontal: 16, borderRadius: 22, alignItems: 'center', justifyContent: 'center' },
  pressed: { opacity: 0.7 },
  label: { color: colors.white },
  plainLabel: { color: colors.primary },
});

const fills = StyleSheet.create({
  plain: {},
  main: { backgroundColor: colors.primary },
  danger: { backgroundColor: colors.errorText },
});

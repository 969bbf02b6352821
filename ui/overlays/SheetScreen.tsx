import { useNavigation } from '@react-navigation/native';
import type { ReactNode } from 'react';
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { FieldOrder } from '#/ui/form/FieldOrder';
import { AboveKeyboard } from '#/ui/page/AboveKeyboard';
import { SheetPanel } from './SheetPanel';

type Props = {
  title: string;
  children: ReactNode;
  /** Stays below the content, above the keyboard: the sheet's main action. */
  footer?: ReactNode;
  /** False keeps the sheet open when the user taps beside it. */
  closeOnBackdrop?: boolean;
};

/** The ground of a screen with `header: 'sheet'`. Its cross, a swipe down, a tap beside it and Back go back. */
export function SheetScreen({ title, children, footer, closeOnBackdrop = true }: Props) {
  const navigation = useNavigation();
  const { bottom } = useSafeAreaInsets();
  const close = () => navigation.isFocused() && navigation.goBack();
  return (
    <FieldOrder>
      <AboveKeyboard spare={bottom} style={styles.window}>
        <Pressable
          accessible={false}
          tabIndex={-1}
          testID="backdrop"
          onPress={closeOnBackdrop ? close : undefined}
          style={StyleSheet.absoluteFill}
        />
        <SheetPanel title={title} onClose={close}>
          <ScrollView contentContainerStyle={styles.content} keyboardShouldPersistTaps="handled">
            {children}
          </ScrollView>
          {footer && <View style={styles.footer}>{footer}</View>}
        </SheetPanel>
      </AboveKeyboard>
    </FieldOrder>
  );
}

const styles = StyleSheet.create({
  window: { flex: 1, justifyContent: 'flex-end' },
  content: { padding: 16, gap: 12 },
  footer: { paddingHorizontal: 16, paddingBottom: 16, gap: 8 },
});

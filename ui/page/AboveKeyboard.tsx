import type { ReactNode } from 'react';
import { KeyboardAvoidingView, Platform, type StyleProp, type ViewStyle } from 'react-native';
import { useKeyboardShows } from './useKeyboardShows';

type Props = {
  /** How far below the display's upper edge its parent begins. */
  offset?: number;
  style: StyleProp<ViewStyle>;
  children: ReactNode;
};

/** Makes room for the keyboard below its content. */
export function AboveKeyboard({ offset, style, children }: Props) {
  // Android reports a hidden keyboard as ending above the system's bars, and that much room would stay.
  const enabled = useKeyboardShows() || Platform.OS !== 'android';
  return (
    <KeyboardAvoidingView behavior="padding" enabled={enabled} keyboardVerticalOffset={offset} style={style}>
      {children}
    </KeyboardAvoidingView>
  );
}

import { type ReactNode, useState } from 'react';
import { KeyboardAvoidingView, Platform, type StyleProp, View, type ViewStyle } from 'react-native';
import { useKeyboard } from './useKeyboard';

type Props = {
  /** How far below the display's upper edge its parent begins. */
  offset?: number;
  /** How much of its lower end the content leaves empty for the system's bar. That may lie under the keyboard. */
  spare?: number;
  style: StyleProp<ViewStyle>;
  children: ReactNode;
};

/** Makes room for the keyboard below its content. */
export function AboveKeyboard({ offset = 0, spare = 0, ...props }: Props) {
  const start = offset - spare;
  if (Platform.OS === 'android') return <OnAndroid start={start} {...props} />;
  return (
    <KeyboardAvoidingView behavior="padding" keyboardVerticalOffset={start} style={props.style}>
      {props.children}
    </KeyboardAvoidingView>
  );
}

// There `KeyboardAvoidingView` never hears of a keyboard that is already up, and keeps room for a hidden one,
// which is reported as ending above the system's bars.
function OnAndroid({ start, style, children }: Pick<Props, 'style' | 'children'> & { start: number }) {
  const keyboard = useKeyboard();
  const [end, setEnd] = useState(0);
  return (
    <View
      onLayout={({ nativeEvent: { layout } }) => setEnd(layout.y + layout.height)}
      style={[style, { paddingBottom: keyboard ? Math.max(0, start + end - keyboard.screenY) : 0 }]}
    >
      {children}
    </View>
  );
}

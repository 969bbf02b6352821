import { type ReactNode, useState } from 'react';
import { KeyboardAvoidingView, Platform, type StyleProp, View, type ViewStyle } from 'react-native';
import { useKeyboard } from './useKeyboard';

type Props = {
  /** How far below the display's upper edge its parent begins. */
  offset?: number;
  style: StyleProp<ViewStyle>;
  children: ReactNode;
};

/** Makes room for the keyboard below its content. */
export function AboveKeyboard(props: Props) {
  if (Platform.OS === 'android') return <OnAndroid {...props} />;
  return (
    <KeyboardAvoidingView behavior="padding" keyboardVerticalOffset={props.offset} style={props.style}>
      {props.children}
    </KeyboardAvoidingView>
  );
}

// There `KeyboardAvoidingView` never hears of a keyboard that is already up, and keeps room for a hidden one,
// which is reported as ending above the system's bars.
function OnAndroid({ offset = 0, style, children }: Props) {
  const keyboard = useKeyboard();
  const [end, setEnd] = useState(0);
  return (
    <View
      onLayout={({ nativeEvent: { layout } }) => setEnd(layout.y + layout.height)}
      style={[style, { paddingBottom: keyboard ? Math.max(0, offset + end - keyboard.screenY) : 0 }]}
    >
      {children}
    </View>
  );
}

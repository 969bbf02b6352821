import { useNavigation } from '@react-navigation/native';
import { type ReactNode, useLayoutEffect } from 'react';
import { StyleSheet, View } from 'react-native';

type Header = {
  /** In place of the title that the screen is registered with. */
  title?: string;
  /** The buttons at the right end, side by side. They are drawn outside the screen and see none of its contexts. */
  right?: ReactNode;
};

/** Sets a screen's title and buttons, wherever it stands: on the stack, in the side menu or in a tab. */
export function useHeader({ title, right }: Header) {
  const navigation = useNavigation();

  useLayoutEffect(() => {
    if (title !== undefined) navigation.setOptions({ title });
  }, [navigation, title]);

  useLayoutEffect(() => {
    if (!right) return;
    navigation.setOptions({ headerRight: () => <View style={styles.row}>{right}</View> });
    return () => navigation.setOptions({ headerRight: undefined });
  }, [navigation, right]);
}

const styles = StyleSheet.create({ row: { flexDirection: 'row', alignItems: 'center' } });

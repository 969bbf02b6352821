import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { BottomTabNavigator } from './BottomTabNavigator';

/** The home area: the tabs above the edge of the window. */
export function BottomBarContainer() {
  const { bottom } = useSafeAreaInsets();
  return (
    <View style={[styles.window, { paddingBottom: bottom }]}>
      <BottomTabNavigator />
    </View>
  );
}

const styles = StyleSheet.create({ window: { flex: 1, backgroundColor: '#000' } });

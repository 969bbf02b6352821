import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { toast } from '#/core/api/tell';
import { LINK_PROBLEM } from '#/core/navigation/links';
import { WebPage, type WebSource } from '#/platform/WebPage';
import { useKeyboard } from '#/ui/page/useKeyboard';

/** A web page down to the lower edge of a `Screen` that doesn't scroll, which gives it room for the keyboard. */
export function WebContent(source: WebSource) {
  // A page knows nothing of the navigation bar, and its last button would lie under it.
  const { bottom } = useSafeAreaInsets();
  const covered = useKeyboard() !== undefined;
  return (
    <View style={[styles.fill, { paddingBottom: covered ? 0 : bottom }]}>
      <WebPage {...source} onLinkFailed={() => toast(LINK_PROBLEM)} />
    </View>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });

import { useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { IconButton } from '#/ui/controls/IconButton';
import { DarkStatusBar } from '#/ui/page/DarkStatusBar';
import { colors } from '#/ui/theme/colors';
import { SearchBarComponent, type SearchBarProps } from './SearchBarComponent';

type Props = SearchBarProps & {
  /** Stands on the page's own ground, not on a bar. */
  plain?: boolean;
};

/** The top of a screen that is there to search: the way back, and the box, ready for typing. */
export function SearchHeader({ plain = false, ...search }: Props) {
  const navigation = useNavigation();
  const { top } = useSafeAreaInsets();
  return (
    <View style={[styles.header, !plain && styles.bar, { paddingTop: top }]}>
      {plain && <DarkStatusBar />}
      <IconButton
        icon="arrow-left"
        label="Go back"
        color={plain ? colors.primary : colors.white}
        onPress={() => navigation.goBack()}
      />
      <SearchBarComponent {...search} autoFocus style={styles.search} />
    </View>
  );
}

const styles = StyleSheet.create({
  header: { flexDirection: 'row', alignItems: 'center', paddingLeft: 6 },
  bar: { backgroundColor: colors.primary },
  search: { flex: 1, marginTop: 6, marginBottom: 6, marginLeft: 4 },
});

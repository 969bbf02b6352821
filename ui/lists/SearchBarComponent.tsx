import { useRef } from 'react';
import { type StyleProp, StyleSheet, TextInput, View, type ViewStyle } from 'react-native';
import { withoutEmoji } from '#/core/values/withoutEmoji';
import { Icon } from '#/ui/controls/Icon';
import { IconButton } from '#/ui/controls/IconButton';
import { colors } from '#/ui/theme/colors';
import { fonts, noOutline } from '#/ui/theme/CommonStyles';
import { fontSize } from '#/ui/theme/fontSize';

export type SearchBarProps = {
  searchValue: string;
  onSearch: (text: string) => void;
  onSubmitEditing?: () => void;
  placeholder?: string;
  autoFocus?: boolean;
  /** Its margins, where it doesn't stand above the cards of a list. */
  style?: StyleProp<ViewStyle>;
};

/** Neither waits nor filters: the list below it does. */
export function SearchBarComponent({
  searchValue,
  onSearch,
  onSubmitEditing,
  placeholder = 'Search Here',
  autoFocus,
  style,
}: SearchBarProps) {
  const input = useRef<TextInput>(null);

  function clear() {
    onSearch('');
    input.current?.focus(); // the next text follows at once
  }

  return (
    <View style={[styles.bar, style]}>
      <Icon name="magnify" size={25} color={colors.primary} />
      <TextInput
        ref={input}
        accessibilityLabel={placeholder}
        value={searchValue}
        onChangeText={text => onSearch(withoutEmoji(text))}
        onSubmitEditing={onSubmitEditing}
        placeholder={placeholder}
        placeholderTextColor={colors.textGray}
        returnKeyType="search"
        autoCorrect={false}
        autoFocus={autoFocus}
        style={styles.input}
      />
      {searchValue !== '' && <IconButton icon="close" label="Clear search" color={colors.primary} onPress={clear} />}
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    minHeight: 44,
    marginTop: 14,
    marginBottom: 2, // the list below brings its own margin
    marginHorizontal: 16,
    paddingLeft: 14,
    borderRadius: 22,
    backgroundColor: colors.white,
    boxShadow: '0px 1px 4px rgba(0, 0, 0, 0.2)',
  },
  input: {
    flex: 1,
    minWidth: 0, // a browser's field keeps a width of its own otherwise
    minHeight: 44,
    padding: 0,
    color: colors.black,
    fontFamily: fonts.regular,
    fontSize: fontSize.regularSize,
    ...noOutline,
  },
});

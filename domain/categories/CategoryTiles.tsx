import { memo } from 'react';
import { Pressable, ScrollView, StyleSheet, Text, View } from 'react-native';
import { type Choice, choiceOf, sameId, textOf } from '#/ui/choices/choices';
import { Icon, type IconName } from '#/ui/controls/Icon';
import { useReadOnly } from '#/ui/form/ReadOnly';
import { colors } from '#/ui/theme/colors';
import { CommonStyles } from '#/ui/theme/CommonStyles';

/** The five kinds of customer. */
export const siteCategories: (Choice & { icon: IconName })[] = [
  { id: '3001', name: 'Residential', icon: 'home-outline' },
  { id: '3002', name: 'Industrial', icon: 'factory' },
  { id: '3003', name: 'Commercial', icon: 'storefront-outline' },
  { id: '3004', name: 'Government', icon: 'bank-outline' },
  { id: '3005', name: 'Agriculture', icon: 'sprout-outline' },
];

type Props = {
  value: string | number | null | undefined;
  onChange: (id: string) => void;
  /** The server's categories, in place of the five. One that isn't among those has no icon. */
  choices?: readonly Choice[];
};

/** The customer's category, chosen from a row of tiles. */
export const CategoryTiles = memo(function CategoryTiles({ value, onChange, choices = siteCategories }: Props) {
  const disabled = useReadOnly();
  const accent = disabled ? colors.gray : colors.primary;
  return (
    <View accessibilityRole="radiogroup" accessibilityLabel="Category">
      <Text style={CommonStyles.regularBold}>Category</Text>
      <ScrollView
        horizontal
        showsHorizontalScrollIndicator={false}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={styles.tiles}
      >
        {choices.map(choice => {
          const checked = sameId(choice.id, value);
          const icon = (
            siteCategories.find(({ name }) => name === textOf(choice)) ?? choiceOf(siteCategories, choice.id)
          )?.icon;
          return (
            <Pressable
              key={choice.id}
              accessibilityRole="radio"
              accessibilityLabel={textOf(choice)}
              aria-checked={checked}
              aria-disabled={disabled}
              disabled={disabled}
              onPress={() => onChange(String(choice.id))}
              style={styles.tile}
            >
              <View style={[styles.round, checked && { borderColor: accent }]}>
                {icon && <Icon name={icon} size={28} color={checked ? accent : colors.textGray} />}
                {checked && (
                  <View style={styles.tick}>
                    <Icon name="check-circle" size={18} color={accent} />
                  </View>
                )}
              </View>
              <Text style={checked ? CommonStyles.extraSmallBold : CommonStyles.extraSmall}>{textOf(choice)}</Text>
            </Pressable>
          );
        })}
      </ScrollView>
    </View>
  );
});

const styles = StyleSheet.create({
  tiles: { flexGrow: 1, justifyContent: 'space-between', gap: 6, paddingTop: 8, paddingBottom: 4 },
  tile: { alignItems: 'center', gap: 6 },
  round: {
    width: 52,
    height: 52,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 26,
    borderWidth: 2,
    borderColor: 'transparent',
    backgroundColor: colors.light_gray,
  },
  tick: { position: 'absolute', right: -4, bottom: -4, borderRadius: 9, backgroundColor: colors.white },
});

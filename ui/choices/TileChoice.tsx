import { memo } from 'react';
import { Pressable, ScrollView, StyleSheet, Text, View } from 'react-native';
import { Icon, type IconName } from '#/ui/controls/Icon';
import { useReadOnly } from '#/ui/form/ReadOnly';
import { colors } from '#/ui/theme/colors';
import { CommonStyles } from '#/ui/theme/CommonStyles';
import { type Choice, sameId, textOf } from './choices';

export type Tile = Choice & { icon?: IconName };

type Props = {
  label: string;
  required?: boolean;
  value: string | number | null | undefined;
  choices: readonly Tile[];
  onChange: (id: string) => void;
};

/** One of a row of round icons, each with its name below. */
export const TileChoice = memo(function TileChoice({ label, required = false, value, choices, onChange }: Props) {
  const disabled = useReadOnly();
  const accent = disabled ? colors.gray : colors.primary;
  return (
    <View accessibilityRole="radiogroup" accessibilityLabel={label}>
      <Text style={CommonStyles.regularBold}>
        {label}
        {required && <Text style={styles.star}> *</Text>}
      </Text>
      <ScrollView
        horizontal
        showsHorizontalScrollIndicator={false}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={styles.tiles}
      >
        {choices.map(choice => {
          const checked = sameId(choice.id, value);
          const { icon } = choice;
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
              <Text style={[checked ? CommonStyles.extraSmallBold : CommonStyles.extraSmall, styles.name]}>
                {textOf(choice)}
              </Text>
            </Pressable>
          );
        })}
      </ScrollView>
    </View>
  );
});

const styles = StyleSheet.create({
  tiles: { flexGrow: 1, justifyContent: 'space-between', gap: 4, paddingTop: 8, paddingBottom: 4 },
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
  name: { textAlign: 'center' },
  star: { color: colors.errorText },
  tick: { position: 'absolute', right: -4, bottom: -4, borderRadius: 9, backgroundColor: colors.white },
});

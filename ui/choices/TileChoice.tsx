import { memo } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { Icon, type IconName } from '#/ui/controls/Icon';
import { useReadOnly } from '#/ui/form/ReadOnly';
import { colors } from '#/ui/theme/colors';
import { CommonStyles } from '#/ui/theme/CommonStyles';
import { Answers, ChoiceGroup, type GroupProps } from './ChoiceGroup';
import { type Choice, textOf } from './choices';

export type Tile = Choice & { icon?: IconName };

/** One of a row of round icons, each with its name below. */
export const TileChoice = memo(function TileChoice(group: GroupProps<Tile>) {
  const disabled = useReadOnly();
  const accent = disabled ? colors.gray : colors.primary;
  return (
    <ChoiceGroup {...group}>
      <ScrollView
        horizontal
        showsHorizontalScrollIndicator={false}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={styles.tiles}
      >
        <Answers {...group} disabled={disabled} style={styles.tile}>
          {(tile, checked) => (
            <>
              <View style={[styles.round, checked && { borderColor: accent }]}>
                {tile.icon && <Icon name={tile.icon} size={28} color={checked ? accent : colors.textGray} />}
                {checked && (
                  <View style={styles.tick}>
                    <Icon name="check-circle" size={18} color={accent} />
                  </View>
                )}
              </View>
              <Text style={[checked ? CommonStyles.extraSmallBold : CommonStyles.extraSmall, styles.name]}>
                {textOf(tile)}
              </Text>
            </>
          )}
        </Answers>
      </ScrollView>
    </ChoiceGroup>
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
  tick: { position: 'absolute', right: -4, bottom: -4, borderRadius: 9, backgroundColor: colors.white },
});

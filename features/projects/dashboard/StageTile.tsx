import { Pressable, StyleSheet, Text, View } from 'react-native';
import { isOne } from '#/core/api/flags';
import { Tick } from '#/ui/choices/Tick';
import { Icon } from '#/ui/controls/Icon';
import { colors } from '#/ui/theme/colors';
import { CommonStyles } from '#/ui/theme/CommonStyles';
import { CustomImageComponent } from '#/ui/viewers/CustomImageComponent';
import { arrangeLabel, isUserHasPermission, type ProjectDashboardItem } from './dashboard';

type Props = { item: ProjectDashboardItem; columns: number; onPress: () => void };

/** One stage of a project: whether it is done, and whether this user may open it. A locked one still takes the tap. */
export function StageTile({ item, columns, onPress }: Props) {
  const allowed = isUserHasPermission(item);
  const done = isOne(item.status);
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={item.name ?? undefined}
      aria-valuetext={[done && 'done', !allowed && 'locked'].filter(Boolean).join(', ')}
      onPress={onPress}
      style={[styles.tile, { width: `${100 / columns}%` }]}
    >
      <View>
        <View style={[styles.circle, !allowed && styles.faded]}>
          <CustomImageComponent source={item.icon_url ?? ''} style={styles.icon} />
        </View>
        <View style={[styles.mark, styles.tick, !allowed && styles.fadedTick]}>
          <Tick ticked={done} size={18} />
        </View>
        {!allowed && (
          <View style={[styles.mark, styles.lock]}>
            <Icon name="lock" size={18} color={colors.gray} />
          </View>
        )}
      </View>
      <Text style={[CommonStyles.small, styles.label, !allowed && styles.lockedLabel]}>{arrangeLabel(item.name)}</Text>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  tile: { alignItems: 'center', gap: 6, paddingVertical: 8 },
  circle: {
    width: 58,
    height: 58,
    borderRadius: 29,
    borderWidth: 2,
    borderColor: colors.white,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.light_gray,
    boxShadow: '0px 1px 3px rgba(0, 0, 0, 0.2)',
  },
  icon: { width: 38, height: 38 },
  faded: { opacity: 0.2 },
  mark: { position: 'absolute', top: -2, borderRadius: 9, backgroundColor: colors.white },
  tick: { left: -4 },
  fadedTick: { opacity: 0.3 },
  lock: { right: -4 },
  label: { textAlign: 'center' },
  lockedLabel: { color: colors.lightGrey },
});

import { StyleSheet, Text, View } from 'react-native';
import { t } from '#/core/i18n/translate';
import { Icon } from '#/ui/controls/Icon';
import { colors } from '#/ui/theme/colors';
import { CommonStyles } from '#/ui/theme/CommonStyles';
import { useLargeText } from '#/ui/theme/useLargeText';
import { getStageIcon, type LatestActivityEntry } from './activity';

/** Who completed which stage of which project, and when. `lines` cuts the project's name after so many. */
export function RecentActivityItem({ entry, lines }: { entry: LatestActivityEntry; lines?: number }) {
  const stacked = useLargeText();
  return (
    <View style={styles.row}>
      <View style={styles.circle}>
        <Icon name={getStageIcon(entry.stage_icon_id)} color={colors.primary} />
      </View>
      <View style={styles.text}>
        <View style={!stacked && styles.first}>
          <Text style={[CommonStyles.titleBold, !stacked && styles.who]} numberOfLines={lines && 1}>
            {entry.stage_done_by}
          </Text>
          <Text style={[CommonStyles.small, styles.when]}>{entry.modified_time}</Text>
        </View>
        <Text style={CommonStyles.regular} numberOfLines={lines}>
          {t('srn')} {entry.id} - {entry.name}
        </Text>
        <Text style={[CommonStyles.regular, styles.stage]} numberOfLines={lines && 1}>
          {entry.stage}
        </Text>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  circle: {
    width: 48,
    height: 48,
    borderRadius: 24,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.white,
    boxShadow: '0px 1px 5px rgba(0, 0, 0, 0.2)',
  },
  text: { flex: 1, gap: 3 },
  first: { flexDirection: 'row', alignItems: 'baseline', gap: 8 },
  who: { flex: 1 },
  when: { flexShrink: 0, color: colors.textGray },
  stage: { color: colors.textGray },
});

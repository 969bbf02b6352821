import { StyleSheet, Text, View } from 'react-native';
import type { ProjectRow } from '#/domain/projects/rows';
import { Tick } from '#/ui/choices/Tick';
import { Chip } from '#/ui/controls/Chip';
import { Icon } from '#/ui/controls/Icon';
import { Card } from '#/ui/page/Card';
import { colors } from '#/ui/theme/colors';
import { CommonStyles } from '#/ui/theme/CommonStyles';

export type FoundProject = ProjectRow;

type Props = {
  item: FoundProject;
  isSelected: boolean;
  /** Whether the card has a tick, and can be chosen. */
  showCorrectArrow: boolean;
  onPress: () => void;
};

/** A project that an installer has recorded for a consumer number. */
export function InstallerItemComponent({ item, isSelected, showCorrectArrow, onPress }: Props) {
  return (
    <Card onPress={showCorrectArrow ? onPress : undefined} style={styles.card}>
      <View style={styles.row}>
        <Text style={[CommonStyles.titleBold, styles.wide]}>{item.name}</Text>
        {showCorrectArrow && (
          <View accessibilityRole="checkbox" accessibilityLabel={item.name} aria-checked={isSelected}>
            <Tick ticked={isSelected} />
          </View>
        )}
      </View>
      <View style={styles.row}>
        {item.cus_type ? <Chip filled text={item.cus_type} color={colors.errorText} /> : null}
        <Text style={[CommonStyles.regular, styles.wide, styles.middle]}>{item.stages}</Text>
        <Text style={[CommonStyles.regular, styles.quiet]}>{item.id}</Text>
      </View>
      <View style={styles.row}>
        <Icon name="map-marker-outline" size={20} />
        <Text style={[CommonStyles.regular, styles.wide]}>{item.address}</Text>
      </View>
      <Text style={[CommonStyles.small, styles.quiet, styles.end]}>
        {item.proj_date}
        {'  '}
        {item.proj_time}
      </Text>
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { gap: 10 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  wide: { flex: 1 },
  middle: { textAlign: 'center' },
  end: { textAlign: 'right' },
  quiet: { color: colors.textGray },
});

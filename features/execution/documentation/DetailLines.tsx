import { Pressable, StyleSheet, View } from 'react-native';
import { t } from '#/core/i18n/translate';
import { push } from '#/core/navigation/navigation';
import { asText } from '#/core/values/conversions';
import type { StageScreenParams } from '#/domain/projects/StageScreenParams';
import { Icon } from '#/ui/controls/Icon';
import { FloatingTextInput } from '#/ui/form/FloatingTextInput';
import { DetailRow } from '#/ui/page/DetailRow';
import { colors } from '#/ui/theme/colors';
import { cumulativeCapacity, type DetailLine } from './documentation';

const kinds = {
  m: {
    total: 'Cumulative Capacity of PV Modules',
    count: 'No. of Modules',
    noCount: '-',
    title: { pvSerialNumberTittle: 'PV Module Sr No' },
  },
  i: {
    total: 'Cumulative Capacity of Inverters',
    count: 'No. of Inverters',
    noCount: '0',
    title: { inverterSerialNumberTittle: 'PV Inverter Sr. No.' },
  },
};

type Props = { of: keyof typeof kinds; lines: DetailLine[]; project: StageScreenParams<'projectId'> };

/** The modules or the inverters of a project with their capacity. Each line leads to its serial numbers. */
export function DetailLines({ of, lines, project }: Props) {
  const { total, count, noCount, title } = kinds[of];
  return (
    <>
      <FloatingTextInput
        label={total}
        suffix="kW"
        inputValue={cumulativeCapacity(lines, of)}
        editable={false}
        editableBg={false}
      />
      {lines.map((line, index) => {
        const milestoneId = asText(line.milestone_id);
        return (
          <Pressable
            key={index}
            accessibilityRole="button"
            disabled={!milestoneId}
            onPress={() => push('SerialNumberScreen', { ...project, ...title, milestoneId })}
            style={({ pressed }) => [styles.line, pressed && styles.pressed]}
          >
            <View style={styles.facts}>
              <DetailRow label={'Capacity (kW)/\nPower (kVA)'} value={asText(line[`${of}_capacity`])} />
              <DetailRow label={t('make')} value={asText(line[`${of}_make`])} />
              <DetailRow label={count} value={asText(line[`${of}_modules`])} empty={noCount} />
            </View>
            <Icon name="chevron-right" color={milestoneId ? undefined : 'transparent'} />
          </Pressable>
        );
      })}
    </>
  );
}

const styles = StyleSheet.create({
  line: {
    flexDirection: 'row',
    alignItems: 'center',
    padding: 10,
    borderRadius: 8,
    borderWidth: 1,
    borderColor: colors.grey,
  },
  pressed: { backgroundColor: colors.light_gray },
  facts: { flex: 1 },
});

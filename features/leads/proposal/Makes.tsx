import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { listOf, type ServerList } from '#/core/api/listOf';
import { push } from '#/core/navigation/navigation';
import { choiceOf, sameId, textOf } from '#/ui/choices/choices';
import { Chip } from '#/ui/controls/Chip';
import { IconButton } from '#/ui/controls/IconButton';
import { useReadOnly } from '#/ui/form/ReadOnly';
import { Section } from '#/ui/page/Section';
import { colors } from '#/ui/theme/colors';
import { CommonStyles } from '#/ui/theme/CommonStyles';
import type { MakeType, ProposalMake } from './proposal';

const titles = {
  module: { section: 'Module', offered: 'Module Make', chosen: 'Select Module Make' },
  inverter: { section: 'Inverter', offered: 'Inverter Make', chosen: 'Select Inverter Make' },
};

type Props = {
  lead_id: string;
  type: MakeType;
  offered: ServerList<ProposalMake>;
  chosen: ProposalMake[];
  onChange: (chosen: ProposalMake[]) => void;
};

/** The makes of module or inverter that a proposal names: tapped among those on offer, or picked from all. */
export function Makes({ lead_id, type, offered, chosen, onChange }: Props) {
  const title = titles[type];
  const readOnly = useReadOnly();
  const changeTo = (makes: ProposalMake[]) => (readOnly ? undefined : () => onChange(makes));
  const without = (make: ProposalMake) => chosen.filter(({ id }) => !sameId(id, make.id));
  const pick = () =>
    push('ModuleInverterMake', { lead_id, type, onGoBack: makes => onChange(makes), selectedItems: chosen });

  return (
    <Section title={title.section}>
      <View>
        <Text style={[CommonStyles.regular, styles.label]}>{title.offered}</Text>
        <Chips>
          {listOf(offered).map(make =>
            choiceOf(chosen, make.id) ? (
              <Chip
                key={make.id}
                text={textOf(make)}
                filled
                color={colors.colorCommercial}
                icon="check"
                onPress={changeTo(without(make))}
              />
            ) : (
              <Chip
                key={make.id}
                text={textOf(make)}
                filled
                color={colors.lightGrey}
                onPress={changeTo([...chosen, make])}
              />
            ),
          )}
        </Chips>
        <View style={styles.row}>
          <Text style={[CommonStyles.regular, styles.label]}>{title.chosen}</Text>
          {!readOnly && (
            <IconButton
              icon="plus-circle-outline"
              size={28}
              color={colors.primary}
              label={title.chosen}
              onPress={pick}
            />
          )}
        </View>
        <Chips>
          {chosen.map(make => (
            <Chip
              key={make.id}
              text={textOf(make)}
              label={readOnly ? undefined : `Remove ${textOf(make)}`}
              filled
              color={colors.colorCommercial}
              icon={readOnly ? undefined : 'close'}
              onPress={changeTo(without(make))}
            />
          ))}
        </Chips>
      </View>
    </Section>
  );
}

const Chips = ({ children }: { children: ReactNode }) => (
  <ScrollView
    horizontal
    showsHorizontalScrollIndicator={false}
    keyboardShouldPersistTaps="handled"
    contentContainerStyle={styles.chips}
  >
    {children}
  </ScrollView>
);

const styles = StyleSheet.create({
  label: { color: colors.textGray },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', marginRight: -8 },
  chips: { gap: 8 },
});

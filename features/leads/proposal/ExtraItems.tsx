import { StyleSheet, View } from 'react-native';
import { IconButton } from '#/ui/controls/IconButton';
import { DeleteButton } from '#/ui/controls/rowButtons';
import { FloatingTextInput } from '#/ui/form/FloatingTextInput';
import { useReadOnly } from '#/ui/form/ReadOnly';
import { Section } from '#/ui/page/Section';
import { SideBySide } from '#/ui/page/SideBySide';
import { colors } from '#/ui/theme/colors';
import { itemAmountIn, type ProposalExtraItem } from './proposal';

const amount = { keyboardType: 'numeric', filter: itemAmountIn } as const;

type Props = { items: ProposalExtraItem[]; onChange: (items: ProposalExtraItem[]) => void };

/** The priced lines that a proposal has besides its plant. */
export function ExtraItems({ items, onChange }: Props) {
  const readOnly = useReadOnly();
  const add = () => onChange([...items, { key: (items.at(-1)?.key ?? 0) + 1, name: '', rate: '0', discount: '0' }]);
  return (
    <Section
      title="Additional Items"
      action={
        !readOnly && (
          <IconButton
            icon="plus-circle-outline"
            size={28}
            color={colors.primary}
            label="Add item"
            onPress={add}
            style={styles.add}
          />
        )
      }
    >
      {items.map((item, index) => {
        const typed = (field: 'name' | 'rate' | 'discount') => ({
          inputValue: item[field],
          onChangeText: (text: string) => onChange(items.map(one => (one === item ? { ...item, [field]: text } : one))),
        });
        return (
          <View key={item.key} style={styles.item}>
            <View style={styles.row}>
              <View style={styles.wide}>
                <FloatingTextInput label="Item Description" {...typed('name')} />
              </View>
              {!readOnly && (
                <DeleteButton
                  label={`Remove item ${index + 1}`}
                  onPress={() => onChange(items.filter(one => one !== item))}
                />
              )}
            </View>
            <SideBySide>
              <FloatingTextInput label="Rate (Inc. Tax)" {...amount} {...typed('rate')} />
              <FloatingTextInput label="Discount" {...amount} {...typed('discount')} />
            </SideBySide>
          </View>
        );
      })}
    </Section>
  );
}

const styles = StyleSheet.create({
  add: { marginVertical: -6, marginRight: -8 },
  item: { gap: 8, padding: 12, paddingTop: 6, borderRadius: 8, borderWidth: 1, borderColor: colors.inActiveBackground },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  wide: { flex: 1 },
});

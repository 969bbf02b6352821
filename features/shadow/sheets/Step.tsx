import { type ReactNode, useRef } from 'react';
import { Pressable, ScrollView, StyleSheet, Text, View } from 'react-native';
import { choicesOfTexts } from '#/ui/choices/choices';
import { RadioChoice } from '#/ui/choices/RadioChoice';
import { Button } from '#/ui/controls/Button';
import { Icon, type IconName } from '#/ui/controls/Icon';
import { ErrorsInView } from '#/ui/form/ErrorsInView';
import { FieldOrder } from '#/ui/form/FieldOrder';
import { FloatingTextInput } from '#/ui/form/FloatingTextInput';
import type { Form } from '#/ui/form/useForm';
import { colors } from '#/ui/theme/colors';
import { CommonStyles } from '#/ui/theme/CommonStyles';
import type { DesignInputs } from '../design/inputs';

export type InputsForm = Form<DesignInputs>;

/** The fields of a sheet above its button. Return in the last field presses that. */
export function Step({
  button = 'Set',
  onDone,
  children,
}: {
  button?: string;
  onDone: () => void;
  children: ReactNode;
}) {
  const scroller = useRef<ScrollView>(null);
  return (
    <FieldOrder onSubmit={onDone}>
      <ScrollView ref={scroller} contentContainerStyle={styles.fields} keyboardShouldPersistTaps="handled">
        <ErrorsInView scrollTo={y => scroller.current?.scrollTo({ y })}>{children}</ErrorsInView>
      </ScrollView>
      <Button title={button} onPress={onDone} style={styles.button} />
    </FieldOrder>
  );
}

type Way = { label: string; icon: IconName; onPress: () => void };

/** Two ways to go on, side by side. */
export function Ways({ ways }: { ways: Way[] }) {
  return (
    <View style={styles.ways}>
      {ways.map(({ label, icon, onPress }) => (
        <Pressable
          key={label}
          accessibilityRole="button"
          accessibilityLabel={label}
          onPress={onPress}
          style={({ pressed }) => [styles.way, pressed && styles.pressed]}
        >
          <Icon name={icon} size={48} color={colors.primary} />
          <Text style={CommonStyles.titleBold}>{label}</Text>
        </Pressable>
      ))}
    </View>
  );
}

const panelTypes = choicesOfTexts(['Horizontal', 'Vertical']);

/** How many modules make a table, and which way they lie. */
export function TableFields({ form }: { form: InputsForm }) {
  const isHorizontal = form.values.selectedGridPanelType === 'Horizontal';
  const count = (name: 'gridLayout1' | 'gridLayout2', isRows: boolean) => (
    <View style={styles.fill}>
      <FloatingTextInput label={isRows ? 'Rows' : 'Columns'} keyboardType="numeric" {...form.text(name)} />
    </View>
  );
  return (
    <>
      <View style={styles.row}>
        <Text style={[CommonStyles.regular, styles.caption, styles.onLine]}>Layout Type</Text>
        {count('gridLayout1', isHorizontal)}
        <Text style={[CommonStyles.regular, styles.onLine]}>×</Text>
        {count('gridLayout2', !isHorizontal)}
      </View>
      <RadioChoice label="Panel Type" choices={panelTypes} {...form.choice('selectedGridPanelType')} />
    </>
  );
}

const styles = StyleSheet.create({
  fields: { padding: 16, paddingBottom: 4, gap: 10 },
  button: { marginHorizontal: 16, marginTop: 8, marginBottom: 16 },
  ways: { flex: 1, flexDirection: 'row', gap: 16, padding: 16 },
  way: {
    flex: 1,
    gap: 8,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 12,
    backgroundColor: colors.light_gray,
  },
  pressed: { opacity: 0.6 },
  row: { flexDirection: 'row', gap: 16 },
  fill: { flex: 1 },
  caption: { color: colors.textGray },
  onLine: { marginTop: 28 }, // level with what is typed, whether or not an error stands below that
});

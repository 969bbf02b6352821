import { StyleSheet } from 'react-native';
import type { ScreenProps } from '#/core/navigation/screens';
import { asText, finished } from '#/core/values/conversions';
import { decimal } from '#/core/values/inputFilters';
import type { Loose } from '#/core/values/Loose';
import { Button } from '#/ui/controls/Button';
import { FloatingTextInput } from '#/ui/form/FloatingTextInput';
import { useForm } from '#/ui/form/useForm';
import { Card } from '#/ui/page/Card';
import { Screen } from '#/ui/page/Screen';
import { AmountRows } from './AmountRows';
import { editedLine, type SalesLine } from './salesLines';

export type LineEditorParams = {
  categoryId: Loose;
  /** All lines of the document. */
  FILTERS: SalesLine[];
  isSameState: Loose;
  onGoBack: (lines: SalesLine[]) => void;
  /** The member of `FILTERS` to edit. */
  product: SalesLine;
};

// The server gets the text as typed, so it must be the very number that the amounts on show are made from.
const figure = { keyboardType: 'numeric', filter: decimal({ places: Infinity, strip: true }) } as const;

/** Changes the quantity and the rate of one line. Nothing is saved until its document is. */
export function LineEditor({ route, navigation }: ScreenProps<'EditManageQuotation' | 'EditManagePerformaInvoice'>) {
  const { FILTERS, isSameState, onGoBack, product } = route.params;
  const form = useForm({ quantity: asText(product.quantity), selling_price: asText(product.selling_price) });
  const edited = editedLine(product, finished(form.values.quantity), finished(form.values.selling_price));

  function save() {
    onGoBack(FILTERS.map(line => (line === product ? edited : line)));
    navigation.goBack();
  }

  return (
    <Screen footer={<Button title="Save" onPress={save} />}>
      <Card style={styles.card}>
        <FloatingTextInput label="Quantity" {...figure} {...form.text('quantity')} />
        <FloatingTextInput label="Final Rate" {...figure} {...form.text('selling_price')} />
        <AmountRows amounts={edited} isSameState={isSameState} />
      </Card>
    </Screen>
  );
}

const styles = StyleSheet.create({ card: { gap: 8 } });

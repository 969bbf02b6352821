/*
 * Shows one category, found in the catalogue by its name, and lets the user pick an item of it.
 * The pick fills the form through the same itemValues as the full editor, apart from the name and
 * the quantity. The values live in this form alone, and the answer to the question behind Add is
 * not used.
 */
import { StyleSheet } from 'react-native';
import { listOf } from '#/core/api/listOf';
import { t } from '#/core/i18n/translate';
import type { ScreenProps } from '#/core/navigation/screens';
import { asText } from '#/core/values/conversions';
import { Button } from '#/ui/controls/Button';
import { FloatingTextInput } from '#/ui/form/FloatingTextInput';
import { useForm } from '#/ui/form/useForm';
import { Card } from '#/ui/page/Card';
import { Screen } from '#/ui/page/Screen';
import { SideBySide } from '#/ui/page/SideBySide';
import { Loaded } from '#/ui/page/states';
import { askFirst, SAVE_ITEM } from '../askFirst';
import { type ItemCodeDetail, useCatalogue } from './catalogue';
import { ItemCodeField } from './ItemCodeField';
import { itemValues, noItem } from './line';

/** The short form of the line editor, for one category. It is given no project, so "Add" has nowhere to save to. */
export function EditEquipment({ route }: ScreenProps<'EditEquipment'>) {
  // The category is matched by its exact name. Without a match ItemCodeField gets undefined, which
  // its props allow.
  const { name } = route.params;
  const catalogue = useCatalogue();
  // noItem has the shape that itemValues returns, so one change can replace the details of the
  // item picked before.
  const form = useForm(noItem);

  // The spread must come first, so that name and quantity override it. itemValues prefers the make
  // to the item's name, and with no capacity passed it can't work out a real quantity, so what the
  // user typed is kept.
  const fill = (code: string, item: ItemCodeDetail) =>
    form.change({ ...itemValues(code, item), name: asText(item.item_name), quantity: form.values.quantity });

  return (
    <Loaded from={catalogue}>
      {({ result }) => (
        <Screen footer={<Button title="Add" onPress={() => askFirst(SAVE_ITEM)} />}>
          <Card style={styles.fields}>
            <FloatingTextInput label="Category" inputValue={name} editable={false} iconName="chevron-down" />
            <ItemCodeField
              category={listOf(result).find(category => category.name === name)}
              value={form.values.itemCode}
              onChange={fill}
            />
            <FloatingTextInput label={t('equipmentNameMake')} editable={false} {...form.text('name')} />
            <FloatingTextInput label="Description" {...form.text('description')} />
            <SideBySide>
              <FloatingTextInput label="Quantity" {...form.text('quantity')} />

              <FloatingTextInput label="Rating" editable={false} {...form.text('rating')} />
            </SideBySide>
            <FloatingTextInput label="Unit of Measurement" editable={false} {...form.text('unit')} />
          </Card>
        </Screen>
      )}
    </Loaded>
  );
}

const styles = StyleSheet.create({ fields: { gap: 8 } });

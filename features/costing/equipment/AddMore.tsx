/*
 * Waits for the catalogue, then opens a form filled from the line to edit, or blank for a new one.
 * Picking a category clears what an item fills in, and picking an item code fills it in again from
 * the catalogue. A save passes a first question, the form's rules, the server's question about the
 * capacity and then the save request, and each of these steps can end it. The screen closes only
 * once the server has accepted a save or a delete.
 */
import { StyleSheet } from 'react-native';
import { isOne, saysOne } from '#/core/api/flags';
import { listOf } from '#/core/api/listOf';
import { send } from '#/core/api/send';
import { tell, toast } from '#/core/api/tell';
import { t } from '#/core/i18n/translate';
import type { ScreenProps } from '#/core/navigation/screens';
import { useRights } from '#/core/session/useRights';
import { asText } from '#/core/values/conversions';
import { ChoiceField } from '#/ui/choices/ChoiceField';
import { choiceOf } from '#/ui/choices/choices';
import { Button } from '#/ui/controls/Button';
import { Fields } from '#/ui/form/Fields';
import { required, useForm } from '#/ui/form/useForm';
import { Card } from '#/ui/page/Card';
import { FigureRow } from '#/ui/page/FigureRow';
import { Screen } from '#/ui/page/Screen';
import { SideBySide } from '#/ui/page/SideBySide';
import { Loaded } from '#/ui/page/states';
import { useHeader } from '#/ui/page/useHeader';
import { askFirst, SAVE_ITEM } from '../askFirst';
import { type CommercialCategory, useCatalogue } from './catalogue';
import type { EditorParams } from './editorParams';
import { ItemCodeField } from './ItemCodeField';
import { itemValues, lineValues, noItem, pricePreview, toRequests } from './line';
import { lineFields } from './lineFields';

/** Adds a line of equipment to a costing, or changes or deletes one. */
export function AddMore({ route: { params }, navigation }: ScreenProps<'AddMore'>) {
  const catalogue = useCatalogue();
  // Only an edit passes a title of its own. For a new line this is undefined, and the screen is
  // registered as Add Equipment.
  useHeader({ title: params.equipment && 'Edit Equipment' });
  return (
    <Loaded from={catalogue}>
      {({ result }) => <LineForm params={params} categories={listOf(result)} onDone={() => navigation.goBack()} />}
    </Loaded>
  );
}

type Props = { params: EditorParams; categories: CommercialCategory[]; onDone: () => void };
type CapacityQuestion = { confirmationBox?: number; confirmationMsg?: string };

/**
 * Only these two are required: an empty quantity, price, tax or discount passes the form.
 */
const rules = { categoryId: required('Category is required.'), itemCode: required('Item Code is required.') };

function LineForm({ params, categories, onDone }: Props) {
  const { equipment } = params;
  const { canDelete } = useRights(params.permissions);
  // lineValues looks the saved category up in the catalogue, so this form must not be drawn before
  // the categories are there: an edited line would open blank.
  const form = useForm(lineValues(params, categories), rules);
  const { values } = form;
  // Undefined until a category is picked. The item code field waits for it, because its choices
  // are the codes of that category.
  const category = choiceOf(categories, values.categoryId);
  const preview = pricePreview(values);

  async function save() {
    // This question comes before the check of the form, so a missing category is reported only
    // after the user has said yes.
    if (!(await askFirst(SAVE_ITEM))) return;
    const missing = form.firstError();
    if (missing) return toast(missing);
    // Both requests are built from the values of one render, so the line that is saved is the one
    // the server was asked about.
    const requests = toRequests(params, values);
    const outcome = await send<CapacityQuestion>('showConfirmationCapacityUpdate', requests.question);
    if (!tell(outcome)) return;
    const { confirmationBox, confirmationMsg } = outcome.reply;
    // The server can ask for a second yes, for example when the line changes the capacity of the
    // project. A no here leaves nothing saved.
    if (saysOne(confirmationBox) && !(await askFirst(confirmationMsg || SAVE_ITEM))) return;
    if (tell(await send('saveCommercialBreakupCategory', requests.save))) onDone();
  }

  async function remove() {
    if (!(await askFirst('Do you really want to delete?'))) return;
    // The delete names the project proj_id, while the requests of a save call it project_id.
    const fields = { proj_id: String(params.PROJECT_ID), breakup_id: asText(equipment?.breakup_id) };
    if (tell(await send('commercialBreakupDelete', fields))) onDone();
  }

  return (
    <Screen
      footer={
        <SideBySide>
          {equipment && canDelete && <Button title="Delete" look="plainDanger" onPress={remove} />}
          <Button title={equipment ? 'Save' : 'Add'} onPress={save} />
        </SideBySide>
      }
    >
      <Card style={styles.fields}>
        <ChoiceField
          label="Category"
          title="category"
          choices={categories}
          disabled={Boolean(equipment)}
          value={values.categoryId}
          onChange={categoryId => categoryId === values.categoryId || form.change({ categoryId, ...noItem })}
        />
        {category && (
          <ItemCodeField
            category={category}
            value={values.itemCode}
            onChange={(code, item) => form.change(itemValues(code, item, params.projectCapacity))}
          />
        )}
        <Fields form={form} rows={lineFields(params)} />
      </Card>
      {isOne(params.additionalData) && (
        <Card>
          <FigureRow label={t('basePriceDiscount')} value={preview?.basic} />
          <FigureRow label={t('taxPrice')} value={preview?.tax} />
          <FigureRow label={t('totalPrice')} value={preview?.total} bold />
        </Card>
      )}
    </Screen>
  );
}

const styles = StyleSheet.create({ fields: { gap: 8 } });

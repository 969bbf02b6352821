import { StyleSheet, Text, View } from 'react-native';
import { listOf } from '#/core/api/listOf';
import { t } from '#/core/i18n/translate';
import { asText } from '#/core/values/conversions';
import { choiceOf } from '#/ui/choices/choices';
import { EditButton } from '#/ui/controls/rowButtons';
import { DetailRow } from '#/ui/page/DetailRow';
import { Section } from '#/ui/page/Section';
import { colors } from '#/ui/theme/colors';
import { CommonStyles } from '#/ui/theme/CommonStyles';
import { type EditorMode, editorModes } from '../equipment/editorParams';
import { type CommercialCosting, type Equipment, NON_RESIDENTIAL, RESIDENTIAL } from './costing';

type Props = {
  costing: CommercialCosting;
  consumerType: string;
  onEdit?: (mode: EditorMode, line: Equipment) => void;
};

/** The equipment of a costing by category: its items, and its additional items when it has any. */
export function LineGroups(props: Props) {
  return (
    <>
      <Groups {...props} additional={false} />
      {listOf(props.costing.add_category_data).length > 0 && <Groups {...props} additional />}
    </>
  );
}

function Groups(props: Props & { additional: boolean }) {
  const { costing, additional } = props;
  return (
    <Section title={t(additional ? 'additionalItems' : 'items')}>
      {listOf(additional ? costing.add_category_data : costing.category_data).map(({ category, equipment }, place) => (
        <Section key={place} title={asText(category)} folds="closed">
          {listOf(equipment).map((line, index) => (
            <Line key={index} {...props} line={line} />
          ))}
        </Section>
      ))}
    </Section>
  );
}

function Line({ costing, consumerType, onEdit, additional, line }: Props & { additional: boolean; line: Equipment }) {
  const name = asText(line.eqp_name);
  const unit = choiceOf(listOf(costing.unitofmeasuremnt), line.unit_measurement);
  return (
    <View style={styles.line}>
      <View style={styles.heading}>
        <Text style={[CommonStyles.regularBold, styles.name]}>{name}</Text>
        {onEdit && (
          <EditButton
            label={`Edit ${name}`}
            onPress={() => onEdit(additional ? editorModes.editAdditional : editorModes.editItem, line)}
            style={styles.edit}
          />
        )}
      </View>
      <DetailRow label={t('quantity')} value={line.units} />
      <DetailRow label={t('uom')} value={unit?.text} />
      <DetailRow label={t('rating')} value={line.wp} />
      {!additional && consumerType === RESIDENTIAL && <DetailRow label={t('description')} value={line.description} />}
      {(additional || consumerType === NON_RESIDENTIAL) && (
        <DetailRow label={t('unitPriceInRupee')} value={line.price} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  line: { borderTopWidth: 1, borderTopColor: colors.inActiveBackground },
  heading: { flexDirection: 'row', alignItems: 'center', minHeight: 44 },
  name: { flex: 1 },
  edit: { marginRight: -10 },
});

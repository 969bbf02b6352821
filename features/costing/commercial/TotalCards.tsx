import { StyleSheet, View } from 'react-native';
import { listOf } from '#/core/api/listOf';
import { t } from '#/core/i18n/translate';
import { handleNumericInput } from '#/core/values/inputFilters';
import { ChoiceField } from '#/ui/choices/ChoiceField';
import { Fields } from '#/ui/form/Fields';
import { FloatingTextInput } from '#/ui/form/FloatingTextInput';
import type { Form } from '#/ui/form/useForm';
import { Card } from '#/ui/page/Card';
import { FigureRow } from '#/ui/page/FigureRow';
import { Section } from '#/ui/page/Section';
import { SideBySide } from '#/ui/page/SideBySide';
import {
  type CommercialCosting,
  type CostingValues,
  NON_RESIDENTIAL,
  RESIDENTIAL,
  specialProvisionIn,
} from './costing';
import { incFields } from './fields';
import { totalsOf } from './totals';

/** From the price of the equipment to what the client pays, with the fields that come in on the way. */
export function TotalCards({ form, costing }: { form: Form<CostingValues>; costing: CommercialCosting }) {
  const { consumerType } = form.values;
  const { price, inc, epc, grand, discount, subsidy, net } = totalsOf(form.values, costing);
  return (
    <>
      <Card>
        <FigureRow label={t('totalDcCapacityInKwp')} value={costing.moduleCummulative} />
        <FigureRow label={t('totalInverterCapacityInKw')} value={costing.inverterCummulative} />
        {consumerType === NON_RESIDENTIAL && (
          <>
            <FigureRow label={t('totalBasicPriceInRupee')} value={price.basic} />
            <FigureRow label={t('totalTaxPriceInRupee')} value={price.tax} />
            <FigureRow label={t('totalPriceInRupee')} value={price.total} />
          </>
        )}
        {consumerType === RESIDENTIAL && (
          <>
            <FigureRow label="Additional Basic Price (in ₹)" value={price.basic} />
            <FigureRow label="Additional Tax Price (in ₹)" value={price.tax} />
            <FigureRow label="Additional Price (in ₹)" value={price.total} />
          </>
        )}
        <FigureRow label={t('totalEpcCostInRupee')} value={epc} bold />
      </Card>
      {consumerType === NON_RESIDENTIAL && (
        <Section title={t('IandCCost')} folds="closed">
          <Fields form={form} rows={incFields(costing)} />
          <View>
            <FigureRow label={t('IandCBasicPrice')} value={inc.basic} />
            <FigureRow label={t('IandCTaxPriceInRupee')} value={inc.tax} />
            <FigureRow label={t('IandCTotalInRupee')} value={inc.total} bold />
          </View>
        </Section>
      )}
      <Card style={styles.fields}>
        <FloatingTextInput
          label={t('specialProvisionFeatureEtc')}
          keyboardType="numeric"
          maxLength={13}
          filter={specialProvisionIn}
          {...form.text('specialProvision')}
        />
        <SideBySide>
          <FloatingTextInput
            label={t('discount')}
            keyboardType="numeric"
            filter={handleNumericInput}
            {...form.text('discount')}
          />

          <ChoiceField
            label={t('discountType')}
            title="Discount Type"
            choices={listOf(costing.Discounttype)}
            {...form.choice('discountType')}
          />
        </SideBySide>
        <View>
          <FigureRow label={t('grandTotalInRupee')} value={grand} />
          <FigureRow label={t('discRs')} value={discount} />
          <FigureRow label={t('subsidyAmountInRupee')} value={subsidy} />
          <FigureRow label={t('netPayableByClientAfterSubsity')} value={net} bold />
        </View>
      </Card>
    </>
  );
}

const styles = StyleSheet.create({ fields: { gap: 8 } });

import { StyleSheet, Text } from 'react-native';
import { send } from '#/core/api/send';
import { tell, toast } from '#/core/api/tell';
import { type ServerRecord, useServerRecord } from '#/core/api/useServerRecord';
import { t } from '#/core/i18n/translate';
import type { ScreenProps } from '#/core/navigation/screens';
import { useRights } from '#/core/session/useRights';
import { asText } from '#/core/values/conversions';
import { Button } from '#/ui/controls/Button';
import { Fields } from '#/ui/form/Fields';
import { FixedField } from '#/ui/form/FixedField';
import { FloatingTextInput } from '#/ui/form/FloatingTextInput';
import { ReadOnly } from '#/ui/form/ReadOnly';
import { useForm } from '#/ui/form/useForm';
import { Card } from '#/ui/page/Card';
import { Screen } from '#/ui/page/Screen';
import { Loaded, TryAgainBar } from '#/ui/page/states';
import { CommonStyles } from '#/ui/theme/CommonStyles';
import { useInspection } from '../reports';
import { headerFields, indianMake, inverterFields, type Lookups, moduleFields, stringFields } from './fields';
import {
  inverterRow,
  inverterTotal,
  moduleRow,
  moduleTotal,
  newValues,
  rulesFor,
  storedValues,
  stringRow,
  toFields,
  type Values,
  withPower,
} from './projectDetails';
import { RowGroup } from './RowGroup';

/** The first section of an inspection report, and the only one whose save can create a report. */
export function ProjectDetailsInspection({ route }: ScreenProps<'ProjectDetailsInspection'>) {
  const projectId = asText(route.params.projectId);
  const inspectionId = asText(route.params.inspectionId);
  const { canWrite } = useRights(route.params.permissions);
  // Without a project the lists are asked for under a fixed number, whose `result` is somebody else's.
  const lookups = useServerRecord<Lookups>(
    'fetchInspectionDetailsRegistrationNumber',
    projectId ? { fetch: '1', registarion_number: projectId } : { fetch: '0', registarion_number: '12' },
    { refusalMeans: projectId ? 'empty' : 'problem' },
  );
  const saved = useInspection(inspectionId, inspectionId !== '');
  const form = (first: Values) => <DetailsForm {...{ first, inspectionId, lookups, canWrite }} />;

  if (projectId) return <Loaded from={lookups}>{({ result }) => form(newValues(result || undefined))}</Loaded>;
  const withoutLists = lookups.problem && <TryAgainBar problem={lookups.problem} onPress={lookups.reload} />;
  return (
    <>
      {!saved.problem && withoutLists}
      {inspectionId ? <Loaded from={saved}>{report => form(storedValues(report))}</Loaded> : form(newValues())}
    </>
  );
}

type Props = { first: Values; inspectionId: string; lookups: ServerRecord<Lookups>; canWrite: boolean };

function DetailsForm({ first, inspectionId, lookups, canWrite }: Props) {
  const exists = inspectionId !== '';
  const form = useForm(first, rulesFor(exists));
  const { modules, inverters, strings } = form.values;

  async function submit() {
    const problem = form.firstError();
    if (problem) return toast(problem);
    tell(await send('fetchInspectionDetailsRegistrationNumber', toFields(inspectionId, form.values)));
  }

  return (
    <Screen footer={canWrite && <Button title={t('submit')} onPress={submit} />}>
      <ReadOnly when={!canWrite}>
        <Card style={styles.fields}>
          <Fields form={form} rows={[...headerFields(exists), indianMake]} />
        </Card>
        <Text style={CommonStyles.titleBold} accessibilityRole="header">
          {t('pvModuleandInverterSpecification')}
        </Text>
        <RowGroup
          title={t('pvModules')}
          rows={modules}
          onChange={form.set.modules}
          most={3}
          emptyRow={moduleRow}
          fieldsOf={() => moduleFields(lookups)}
        >
          <FixedField label={t('totalCapacityOfPvModule')} value={moduleTotal(modules)} />
        </RowGroup>
        <RowGroup
          title={t('inverters')}
          rows={inverters}
          onChange={form.set.inverters}
          most={3}
          emptyRow={inverterRow}
          fieldsOf={() => inverterFields(lookups)}
        >
          <FixedField label={t('totalRatedOutput')} value={inverterTotal(inverters)} />
        </RowGroup>
        <RowGroup
          title={t('powerInformation')}
          rows={strings}
          onChange={form.set.strings}
          most={4}
          emptyRow={stringRow}
          fieldsOf={stringFields}
          afterChange={withPower}
        />
        <Card>
          <FloatingTextInput label={t('remarks')} {...form.text('remarks')} />
        </Card>
      </ReadOnly>
    </Screen>
  );
}

const styles = StyleSheet.create({ fields: { gap: 8 } });

import type { ReactNode } from 'react';
import { send } from '#/core/api/send';
import { tell } from '#/core/api/tell';
import { useServerRecord } from '#/core/api/useServerRecord';
import { t } from '#/core/i18n/translate';
import { Button } from '#/ui/controls/Button';
import { Fields, rulesOf } from '#/ui/form/Fields';
import { useForm } from '#/ui/form/useForm';
import { Screen } from '#/ui/page/Screen';
import { Section } from '#/ui/page/Section';
import { LoadedPage } from '../LoadedPage';
import { withResult } from '../withResult';
import { DownloadButton } from './DownloadButton';
import type { TabProps } from './TabProps';
import { sectionsOf, type TermsRecord, termsValues, toFields } from './terms';

/** Who bears what, for how long the offer and the warranties hold, and what service costs. */
export function TandCDetails(props: TabProps) {
  const { project_id } = props;
  const record = useServerRecord<{ result?: TermsRecord }>(
    'gettermsandconditiondata',
    { project_id },
    { okWhen: 'result' },
  );
  const top = (
    <DownloadButton
      title="Download Terms and Conditions"
      operation="downloadTermsCondition"
      project_id={project_id}
      fileName="Terms_And_Conditions"
    />
  );
  return (
    <LoadedPage from={withResult(record)} meanwhile={{ top }}>
      {stored => <TermsForm {...props} stored={stored} top={top} />}
    </LoadedPage>
  );
}

function TermsForm({ project_id, canWrite, stored, top }: TabProps & { stored: TermsRecord; top: ReactNode }) {
  const sections = sectionsOf(stored);
  const allRows = sections.flatMap(({ rows }) => rows);
  const form = useForm(termsValues(allRows, stored), rulesOf(allRows));

  async function save() {
    const terms = form.check();
    if (terms) tell(await send('setandsavetermsandconditiondetails', toFields(project_id, terms)));
  }

  return (
    <Screen footer={canWrite && <Button title={t('save')} onPress={save} />}>
      {top}
      {sections.map(({ title, rows }) => (
        <Section key={title} title={title} folds="closed">
          <Fields form={form} rows={rows} />
        </Section>
      ))}
    </Screen>
  );
}

import type { Operation } from '#/core/api/endpoints';
import { saysOne } from '#/core/api/flags';
import { useServerRecord } from '#/core/api/useServerRecord';
import { t } from '#/core/i18n/translate';

/** What the screen of both reports hands to each of them. */
export type ReportProps = {
  projectId: string | number;
  /** Hears whether the report holds work that the server doesn't have. */
  onUnsaved: (unsaved: boolean) => void;
  /** Called when a report is done with. */
  onSubmitted: () => void;
};

type Stored<Report> = { result?: Report | null };

/**
 * A project's report as it is stored. A refusal means that there is none yet, so the form starts empty; without any
 * answer there is no form, since saving it would replace what may be stored.
 */
export const useReport = <Report>(operation: Operation, projectId: string | number) =>
  useServerRecord<Stored<Report>>(operation, { project_id: String(projectId) }, { refusalMeans: 'empty' });

/** Makes a row of a table a question. */
export const yesOrNo = {
  input: 'radio' as const,
  choices: [
    { id: 'true', text: t('yes') },
    { id: 'false', text: t('no') },
  ],
};

function answerOf(stored: unknown) {
  if (stored === true || stored === 'true' || saysOne(stored)) return 'true';
  return stored === false ? 'false' : '';
}

// The server has several words for yes, but takes only "true", and an empty text for no.
export const answersOf = <Name extends string>(names: readonly Name[], record: { [Key in Name]?: unknown }) =>
  Object.fromEntries(names.map(name => [name, answerOf(record[name])])) as Record<Name, string>;

/** Some values of a form in the order given, as they are saved. */
export const toSave = <Name extends string>(
  names: readonly Name[],
  answers: readonly Name[],
  values: Record<Name, string>,
) =>
  Object.fromEntries(
    names.map(name => [name, answers.includes(name) && values[name] !== 'true' ? '' : values[name]]),
  ) as Record<Name, string>;

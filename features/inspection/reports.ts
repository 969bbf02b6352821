import type { ServerList } from '#/core/api/listOf';
import { SOMETHING_WENT_WRONG } from '#/core/api/tell';
import { type ServerRecord, useServerRecord } from '#/core/api/useServerRecord';
import type { Permissions } from '#/core/store/records';
import type { Id } from '#/core/values/Id';

/** The id is empty while there is no report. */
export type ReportParams = { inspectionId: Id; permissions?: Permissions };

type Installer = { name: string };
type Named = { id: Id; name: string };

export type FilterLists = { installerInsList?: ServerList<Installer>; coworkerlist?: ServerList<Named> };

export type InspectionFilters = {
  selectedInstaller?: Installer | null;
  selectedUser?: Named | null;
  selectedInspectionStatus?: Named | null;
};

/** A saved report: the plain fields of its first section, and a record for each section that has been saved. */
export type InspectionReportData = Record<string, unknown>;

/** A saved report. It has loaded when the reply brings a `result`, whatever its `type` says. */
export function useInspection(inspection_id: string, when: boolean): ServerRecord<InspectionReportData> {
  const { reply, problem, ...loading } = useServerRecord<{ result?: InspectionReportData | null; msg?: string }>(
    'viewInspection',
    { inspection_id },
    { okWhen: 'result', when },
  );
  const report = reply?.result && !Array.isArray(reply.result) ? reply.result : undefined;
  const missing = reply && !report ? reply.msg || SOMETHING_WENT_WRONG : undefined;
  return { ...loading, reply: report, problem: problem ?? missing };
}

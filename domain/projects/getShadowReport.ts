import { send } from '#/core/api/send';
import { tell, type Wording } from '#/core/api/tell';
import { downloadReport } from '#/core/files/documents';
import type { Id } from '#/core/values/Id';
import { reportName } from './reportName';

/** Has the server make the report of a project's stored shadow design, and opens it. `wording` is for the making. */
export async function getShadowReport(projectId: Id, wording?: Wording) {
  const fields = { project_id: String(projectId) };
  if (tell(await send('generateReport', fields), { ok: null, ...wording }))
    await downloadReport('downloadShadowReport', fields, reportName('Shadow_report_', projectId));
}

import { listOf, type ServerList } from '#/core/api/listOf';
import { useServerRecord } from '#/core/api/useServerRecord';
import type { Permissions } from '#/core/store/records';
import type { Id } from '#/core/values/Id';

export type ProjectDashboardItem = {
  /** Says what a tap does; see `actions.ts`. */
  id: number;
  name: string | null;
  icon_url: string | null;
  /** 1 when the stage is done. */
  status: number;
  permissions: Permissions | null;
  /** 0 locks the item, whatever its permissions. */
  executionAllowed?: number;
};

export type ProjectDashboardSection = { title: string; child: ServerList<ProjectDashboardItem> };

export type ProjectDashboardResult = {
  project_status?: ServerList<ProjectDashboardSection>;
  project_name?: string | null;
  inspectionData?: { id?: Id | null; download_url?: string | null } | null;
  is_invertor_connected?: unknown;
  is_workorder_confirmed?: number;
  enquiry_id?: Id | null;
  payment_invoice_date?: string | null;
  dpr_report_date?: string | null;
};

/** The dashboard of a project as it stands whenever the screen is in front. */
export const useProjectDashboard = (projectId: Id, isFrom: string | undefined) =>
  useServerRecord<{ result?: ProjectDashboardResult }>(
    'getProjectDashboard',
    { proj_id: String(projectId), proposal_quick_link: isFrom === 'proposal' ? '1' : '0' },
    { okWhen: 'anyCase', onFocus: true },
  );

export const isUserHasPermission = ({ executionAllowed, permissions }: ProjectDashboardItem) =>
  executionAllowed !== 0 && Boolean(permissions?.CANREAD || permissions?.CANADD || permissions?.CANEDIT);

const PAYMENT_PLAN = 16;
const EDIT_LEAD = 43;

const tileIn = (result: ProjectDashboardResult | undefined, wanted: number) =>
  listOf(result?.project_status)
    .flatMap(({ child }) => listOf(child))
    .find(({ id }) => Number(id) === wanted);

/** The rights to the payment plan. The payment history leads there too, past the plan's own tile. */
export const planPermissions = (result: ProjectDashboardResult | undefined) =>
  tileIn(result, PAYMENT_PLAN)?.permissions ?? undefined;

/** The rights to the lead, for the header's pencil: those of its tile, and none when that is locked. */
export function leadPermissions(result: ProjectDashboardResult | undefined): Permissions | undefined {
  const tile = tileIn(result, EDIT_LEAD);
  return tile && (isUserHasPermission(tile) ? tile.permissions! : {});
}

/** A name of two or three words has its last one on a line of its own. */
export function arrangeLabel(name: string | null) {
  const words = (name ?? '').split(' ');
  return [2, 3].includes(words.length) ? `${words.slice(0, -1).join(' ')}\n${words.at(-1)}` : (name ?? '');
}

const LONGEST_TITLE = 16;

/** As much of the project's name as the header has room for beside its buttons. */
export function titleOf(name: string | null | undefined) {
  const letters = [...String(name ?? '')];
  return letters.slice(0, LONGEST_TITLE).join('') + (letters.length > LONGEST_TITLE ? '...' : '');
}

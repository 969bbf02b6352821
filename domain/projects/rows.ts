import type { ServerList } from '#/core/api/listOf';
import type { Id } from '#/core/values/Id';

/** What the rows of the installer's and the customer's list have in common. */
export type ProjectRow = {
  id: Id;
  name: string;
  cus_type: string;
  stages: string;
  address: string;
  city?: string | null;
  lat?: string | number | null;
  lon?: string | number | null;
  proj_date: string;
  proj_time: string;
};

/** A project in a customer's list. */
export type BasicProject = ProjectRow & { capacity_kw: string | number };

/** A lead or a project of the installer company, as its lists hold it. */
export type ProProject = ProjectRow & {
  capacity: string | number;
  customer_mobile?: string | null;
  /** Empty when it came from no enquiry. */
  inquiry_id?: Id | null;
  lead_id: Id;
  branch_id?: Id | null;
  is_available_branch?: unknown;
  is_show_branch?: unknown;
  is_assign_project?: unknown;
  is_followup?: unknown;
  isFollowupCreated?: unknown;
  is_pv_module?: unknown;
  /** The state of the plant's data logger; 0 when there is none. */
  inverter_info?: { ProjectInfo?: { is_online_status?: number | string | null } } | null;
  last_comments?: ServerList<{ comment: string; customers: string; created: string }>;
  projectcreator: string;
};

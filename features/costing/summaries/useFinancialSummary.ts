import type { ServerList } from '#/core/api/listOf';
import type { Reading } from '#/core/api/load';
import { useServerRecord } from '#/core/api/useServerRecord';
import type { Id } from '#/core/values/Id';
import type { Figure } from '../commercial/costing';

export type FinancialSummary = {
  /** 1 for a lump sum, 0 for a price breakup. */
  is_lumpsumcost?: number;
  cumulative_details?: ServerList<{ para_value?: string; qty?: Figure; total_cost?: Figure }>;
  project_system_cost?: Figure;
  total_cost?: Figure;
};

/** What a project's stored costing comes to, by the server's reckoning. */
export const useFinancialSummary = (project: Id, options?: Reading & { when?: boolean }) =>
  useServerRecord<{ result?: FinancialSummary }>('getCustomizeFinancialSummery', { proj_id: String(project) }, options);

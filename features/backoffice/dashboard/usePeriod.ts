import type { AdminRecord } from '#/core/store/records';
import { useStore } from '#/core/store/useStore';
import { sharedValue } from '#/platform/sharedValue';
import { type BackOfficeDashboardFilters, noPeriod } from '../filters/filters';

const applied = sharedValue<{ by?: AdminRecord | null; period: BackOfficeDashboardFilters }>({ period: noPeriod });

/** The dashboard's period. It outlives the screen, but not the sign-in: each of those has a record of its own. */
export function usePeriod() {
  const admin = useStore(state => state.admin.admin);
  const { by, period } = applied.useValue();
  const setPeriod = (next: BackOfficeDashboardFilters) => applied.set({ by: admin, period: next });
  return [by === admin ? period : noPeriod, setPeriod] as const;
}

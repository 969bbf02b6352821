import type { ServerList } from '#/core/api/listOf';
import { useServerRecord } from '#/core/api/useServerRecord';
import type { Milestone } from './milestones';

export type AreaState = { id: string | number; name: string; is_select?: unknown };
export type Region = { id: string | number; region: string; states: ServerList<AreaState> };

/** What the server keeps of an installer company. Values arrive as numbers or texts, or not at all. */
export type InstallerProfile = { installer_wise_region_states?: ServerList<Region> } & Partial<
  Record<
    | 'company_name'
    | 'installer_name'
    | 'mobile'
    | 'email'
    | 'show_in_listing'
    | 'logo'
    | 'contact_person'
    | 'designation'
    | 'landline'
    | 'pan'
    | 'GST'
    | 'company_address'
    | 'city'
    | 'state'
    | 'pincode'
    | 'about_company'
    | 'latitude'
    | 'longitude',
    string | number | null
  >
>;

/** The signed-in installer's company. */
export const useInstallerProfile = (options?: { onFocus: boolean }) =>
  useServerRecord<{ result?: InstallerProfile | null }>('getInstallerProfile', { random: 'jhj' }, options);

/** The company's payment plan as it is stored. */
export const useMilestonePlan = (options?: { onFocus: boolean }) =>
  useServerRecord<{ result?: Partial<Milestone>[] }>(
    'default_milestone',
    { submit: '0' },
    { isList: true, ...options },
  );

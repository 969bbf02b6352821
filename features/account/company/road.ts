import { isOne } from '#/core/api/flags';
import { listOf } from '#/core/api/listOf';
import { faultIn, milestoneOf } from './milestones';
import type { AreaState, InstallerProfile } from './profile';

/** The steps of a company's profile in their order. */
export const titles = {
  CompanyProfileScreen: 'Company Profile',
  CompanyDetailsScreen: 'Company Details',
  AreaOfOperationScreen: 'Area of Operation',
  MilestoneSetupScreen: 'Milestone Setup',
};

export type StepName = keyof typeof titles;

export const wholeRoad = Object.keys(titles) as StepName[];

/** The steps of a company that isn't in the directory. */
export const shortRoad: StepName[] = ['CompanyProfileScreen', 'MilestoneSetupScreen'];

export const isTicked = ({ is_select }: AreaState) => isOne(is_select);

/** The steps behind the first that the user has not filled in yet. */
export function missingSteps(profile: InstallerProfile, plan: Parameters<typeof milestoneOf>[0][]): StepName[] {
  const { pan, GST, company_address, city, state, pincode, installer_wise_region_states: regions } = profile;
  const filled: Partial<Record<StepName, boolean>> = {
    CompanyDetailsScreen: [pan, GST, company_address, city, state, pincode].every(Boolean),
    AreaOfOperationScreen: listOf(regions).some(region => listOf(region.states).some(isTicked)),
    MilestoneSetupScreen: !faultIn(plan.map(milestoneOf)),
  };
  return wholeRoad.slice(1).filter(step => !filled[step]);
}

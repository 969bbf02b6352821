import { isOne, isSet } from '#/core/api/flags';
import { showOnMap } from '#/core/navigation/links';
import { push } from '#/core/navigation/navigation';
import type { MenuItems } from '#/ui/overlays/PopUpMenu';
import type { ProProject } from './rows';

export const assignBranch = ({ id, branch_id }: ProProject) =>
  push('AssignBranch', { PROJECT_ID: id, branchId: branch_id });

/** What the menu of a project's card offers. Until a branch has taken the project on, there is nothing else to do. */
export function projectMenu(project: ProProject): MenuItems {
  const { id, inquiry_id, lead_id, address } = project;
  const branch = isSet(project.is_show_branch) && { text: 'Assign Branch', onPress: () => assignBranch(project) };
  if (!isSet(project.is_available_branch)) return [branch];
  return [
    isSet(inquiry_id) && {
      text: 'Edit',
      onPress: () => push('CreateNewEnquiry', { isInquiry: inquiry_id, isEditLead: 1 }),
    },
    { text: 'Lead Proposal', onPress: () => push('ProposalLead', { lead_id }) },
    branch,
    isSet(project.is_assign_project) && {
      text: 'Assign Project',
      onPress: () => push('AssignProject', { PROJECT_ID: id }),
    },
    isOne(project.is_followup) && {
      text: 'Add Follow Up',
      onPress: () =>
        push('AddFollowUp', { followUpFor: 'P', followupConnectId: String(id), followUpFrom: '0', followUpId: '' }),
    },
    { text: 'View on map', onPress: () => showOnMap(address ?? '') },
  ];
}

import { listOf, type ServerList } from '#/core/api/listOf';
import { asText } from '#/core/values/conversions';
import type { Id } from '#/core/values/Id';
import { choiceOf, sameId } from '#/ui/choices/choices';

export type ChecklistItem = { id: Id; text?: string; quantity?: number | string | null; is_checklist_delete?: unknown };

export type ChecklistGroup = {
  id: Id;
  text?: string;
  checklist?: ServerList<ChecklistItem>;
  is_external?: unknown;
  cust_id?: unknown;
  internal_with?: Id | null;
};

export type TeamMember = { id: Id; text?: string; name?: string; email?: string };
export type RegisteredInstaller = { installer_id: Id; installer_name?: string };

/** The registered installers by the titles of their sections. */
export type InstallerList = Record<string, ServerList<RegisteredInstaller>> | null | undefined;

/** A group, and everybody to whom it can be given. */
export type Assignment = {
  executionCowerkerList: ServerList<TeamMember>;
  executionCowerkerDealer: ServerList<TeamMember>;
  liasoningCowerkerList?: ServerList<TeamMember>;
  installerList: InstallerList;
  projectIdToAssignScreen: Id;
  executionCheckList: ChecklistGroup;
};

// The server's codes, in `is_external`.
export const INTERNAL = '0';
export const INSTALLER = '1';
export const DEALER = '2';

export const teamTypes = [
  { id: INTERNAL, text: 'Internal' },
  { id: DEALER, text: 'External/Dealer' },
  { id: INSTALLER, text: 'QUORVI Registered Installer' },
];

export const sectionsOf = (installers: InstallerList) =>
  Object.entries(installers || {}).map(([title, list]) => ({ title, data: listOf(list) }));

/** The form as the group is assigned today; one that isn't starts as a new internal assignment. */
export function assignmentValues({ executionCheckList: group, ...teams }: Assignment) {
  const type = choiceOf(teamTypes, asText(group.is_external))?.id;
  const assignees = asText(group.cust_id);
  const installers = sectionsOf(teams.installerList).flatMap(({ data }) => data);
  const coordinator = type && type !== INTERNAL && choiceOf(listOf(teams.executionCowerkerList), group.internal_with);
  return {
    items: listOf(group.checklist),
    type: type ?? INTERNAL,
    coworkers: type === INTERNAL ? assignees.split('#') : [],
    dealers: type === DEALER ? assignees.split('#') : [],
    coordinator: coordinator ? String(coordinator.id) : '',
    installer: installers.find(({ installer_id }) => type === INSTALLER && sameId(installer_id, assignees)),
  };
}

type AssignmentValues = ReturnType<typeof assignmentValues>;

/** Only the chosen kind of team counts, and its members go out in the order of their list. */
function assigneesOf({ type, coworkers, dealers, installer }: AssignmentValues, teams: Assignment) {
  if (type === INSTALLER) return asText(installer?.installer_id);
  const [members, ticked] =
    type === DEALER ? [teams.executionCowerkerDealer, dealers] : [teams.executionCowerkerList, coworkers];
  return listOf(members)
    .map(({ id }) => String(id))
    .filter(id => ticked.includes(id))
    .join('#');
}

export const INVALID_QUANTITIES = 'Please provide valid quantities for all checklist items.';

export const isQuantity = (value: unknown) => /^(\d+\.?\d*|\.\d+)$/.test(asText(value).trim());

/** The first thing that keeps the group from being assigned. */
export function assignmentProblem(values: AssignmentValues, assignment: Assignment) {
  if (!assigneesOf(values, assignment)) return 'Please select at least one team member.';
  if (values.type !== INTERNAL && !values.coordinator) return 'Please select an internal team for coordination.';
  if (!values.items.every(({ quantity }) => isQuantity(quantity) && Number(quantity) > 0)) return INVALID_QUANTITIES;
}

export const toFields = (values: AssignmentValues, assignment: Assignment) => ({
  project_id: String(assignment.projectIdToAssignScreen),
  is_external: values.type,
  checklist_id: String(assignment.executionCheckList.id),
  quantity: JSON.stringify(values.items.map(({ id, quantity }) => ({ id, value: quantity }))),
  cust_id: assigneesOf(values, assignment),
  internal_with: values.type === INTERNAL ? '' : values.coordinator,
});

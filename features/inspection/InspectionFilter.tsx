import { listOf } from '#/core/api/listOf';
import { openByName } from '#/core/navigation/navigation';
import type { ScreenProps } from '#/core/navigation/screens';
import { asText } from '#/core/values/conversions';
import { choiceOf, choicesOfTexts } from '#/ui/choices/choices';
import { FilterForm } from '#/ui/filters/FilterForm';

const statuses = [
  { id: 0, name: 'Pending Submission' },
  { id: 1, name: 'Approved' },
  { id: 2, name: 'Rejected' },
  { id: 3, name: 'Approval Pending' },
];

/**
 * The filter of the inspection reports. Its lists come from the list of reports; an installer is known by name alone.
 */
export function InspectionFilter({ route: { params } }: ScreenProps<'InspectionFilter'>) {
  const installers = listOf(params.inspectionFilterResponse?.installerInsList);
  const users = listOf(params.inspectionFilterResponse?.coworkerlist);
  const installerNames = [...new Set(installers.map(({ name }) => name))];

  return (
    <FilterForm
      groups={[
        { key: 'installer', label: 'Installer', choices: choicesOfTexts(installerNames) },
        { key: 'user', label: 'User', choices: users },
        { key: 'status', label: 'Inspection Status', choices: statuses },
      ]}
      filters={{
        installer: asText(params.selectedInstallerUpdate?.name),
        user: asText(params.selectedUserUpdate?.id),
        status: asText(params.selectedInspectionStatusUpdate?.id),
      }}
      onDone={({ installer, user, status }) =>
        openByName('SolarRooftopInspection', {
          selectedInstaller: installers.find(({ name }) => installer && name === installer) ?? null,
          selectedUser: choiceOf(users, user) ?? null,
          selectedInspectionStatus: choiceOf(statuses, status) ?? null,
        })
      }
    />
  );
}

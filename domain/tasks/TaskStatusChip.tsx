import { watchSave } from '#/core/api/outdated';
import { Chip } from '#/ui/controls/Chip';
import { useReadOnly } from '#/ui/form/ReadOnly';
import { PopUpMenu } from '#/ui/overlays/PopUpMenu';
import { statusChange } from './actions';
import { handleColor, type TaskRef, type TaskStatus, taskStatuses } from './statuses';

/**
 * A task's status.
 * A press offers all six; the menu stays until the server has taken one. Inside `ReadOnly` it offers none.
 */
export function TaskStatusChip({ task, onChanged }: { task: TaskRef; onChanged: () => void }) {
  const readOnly = useReadOnly();
  const chip = { text: task.status || '-', color: handleColor(task.status), filled: true };
  if (readOnly) return <Chip {...chip} />;

  async function change(status: TaskStatus) {
    const mayBeStored = watchSave();
    const changed = await statusChange(task, status);
    if (mayBeStored()) onChanged();
    return changed;
  }

  const items = taskStatuses.map(({ code, label, color }) => ({
    text: label,
    fill: color,
    attempt: () => change(code),
  }));
  return <PopUpMenu items={items}>{open => <Chip {...chip} icon="menu-down" onPress={open} />}</PopUpMenu>;
}

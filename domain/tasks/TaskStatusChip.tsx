import { Chip } from '#/ui/controls/Chip';
import { PopUpMenu } from '#/ui/overlays/PopUpMenu';
import { statusChange } from './actions';
import { handleColor, type TaskRef, type TaskStatus, taskStatuses } from './statuses';

/** A task's status. A press offers all six; the menu stays until the server has taken one. */
export function TaskStatusChip({ task, onChanged }: { task: TaskRef; onChanged: () => void }) {
  async function change(status: TaskStatus) {
    const changed = await statusChange(task, status);
    if (changed) onChanged();
    return changed;
  }

  const items = taskStatuses.map(({ code, label, color }) => ({
    text: label,
    fill: color,
    attempt: () => change(code),
  }));
  return (
    <PopUpMenu items={items}>
      {open => (
        <Chip text={task.status || '-'} color={handleColor(task.status)} filled icon="menu-down" onPress={open} />
      )}
    </PopUpMenu>
  );
}

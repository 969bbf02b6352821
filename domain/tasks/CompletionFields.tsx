import { FloatingTextInput } from '#/ui/form/FloatingTextInput';
import { ReadOnly } from '#/ui/form/ReadOnly';

/** What ends a task's form and is only read: the comments on the task, and when it will be complete. */
export const CompletionFields = ({ comments, completion }: { comments?: string; completion: string }) => (
  <ReadOnly>
    <FloatingTextInput label="User Comments" multiline={Boolean(comments)} inputValue={comments} />
    <FloatingTextInput label="Complete Date-Time" calenderIcon inputValue={completion} />
  </ReadOnly>
);

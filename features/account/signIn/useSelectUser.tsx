import { useState } from 'react';
import type { AccountEntry, ChooseAccount } from '#/core/session/session';
import { ChoiceSheet } from '#/ui/choices/ChoiceSheet';

type Question = { accounts: AccountEntry[]; answer: (id?: string) => void };

/**
 * The choice among several accounts that share a number or an address. Hand `choose` to a sign-in
 * and draw the `sheet` on the screen.
 */
export function useSelectUser() {
  const [question, setQuestion] = useState<Question>();

  const choose: ChooseAccount = accounts =>
    new Promise(resolve => {
      setQuestion({
        accounts,
        answer: id => {
          setQuestion(undefined);
          resolve(id);
        },
      });
    });

  const sheet = (
    <ChoiceSheet
      title="Select User"
      open={question !== undefined}
      choices={question?.accounts ?? []}
      onClose={() => question?.answer()}
      onChoose={({ id }) => question?.answer(String(id))}
    />
  );
  return { choose, sheet };
}

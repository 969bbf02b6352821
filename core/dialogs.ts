import { sharedValue } from '#/platform/sharedValue';

export type Choice = { label: string; look?: 'plain' | 'main' | 'danger' };
export type Dialog = {
  title: string;
  text?: string;
  choices: Choice[];
  /** Back doesn't close it: only a button answers. */
  insists?: boolean;
  answer: (choice: number) => void;
};

// Dialogs wait in line: a second one never hides the question of the first.
const waiting = sharedValue<Dialog[]>([]);

/** Asks the user and gives the index of the button pressed; the Back button gives the first. */
export function ask(title: string, text: string | undefined, choices: Choice[], insists = false): Promise<number> {
  return new Promise(resolve => {
    const dialog: Dialog = {
      title,
      text,
      choices,
      insists,
      answer: choice => {
        waiting.set(waiting.get().filter(other => other !== dialog));
        resolve(choice);
      },
    };
    waiting.set([...waiting.get(), dialog]);
  });
}

export async function alertUser(title: string, text?: string) {
  await ask(title, text, [{ label: 'OK', look: 'main' }]);
}

type Question = { title: string; text?: string; yes?: string; no?: string; danger?: boolean; insists?: boolean };

export async function confirm({ title, text, yes = 'Yes', no = 'No', danger, insists }: Question) {
  return (await ask(title, text, [{ label: no }, { label: yes, look: danger ? 'danger' : 'main' }], insists)) === 1;
}

/** The dialog to draw now, for the host in the root frame. */
export const useDialog = () => waiting.useValue()[0];

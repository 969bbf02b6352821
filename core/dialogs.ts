import { sharedValue } from '#/platform/sharedValue';

export type Choice = { label: string; look?: 'plain' | 'main' | 'danger' };

/** How a dialog can be left without a button. As a rule Back closes it, and a tap beside it does nothing. */
type Leaving = {
  /** Back doesn't close it: only a button answers. */
  insists?: boolean;
  /** A tap beside it closes it too. */
  closeOnBackdrop?: boolean;
};

export type Dialog = Leaving & {
  title: string;
  text?: string;
  choices: Choice[];
  answer: (choice: number | undefined) => void;
};

// Dialogs wait in line: a second one never hides the question of the first.
export const dialogs = sharedValue<Dialog[]>([]);

/** Asks the user and gives the index of the button pressed; nothing when the dialog was left without one. */
export function ask(title: string, text: string | undefined, choices: Choice[], leaving: Leaving = {}) {
  return new Promise<number | undefined>(resolve => {
    const dialog: Dialog = {
      title,
      text,
      choices,
      ...leaving,
      answer: choice => {
        dialogs.set(dialogs.get().filter(other => other !== dialog));
        resolve(choice);
      },
    };
    dialogs.set([...dialogs.get(), dialog]);
  });
}

/** Tells the user something that must be seen, and waits until it is. */
export async function alertUser(title: string, text?: string) {
  await ask(title, text, [{ label: 'OK', look: 'main' }]);
}

type Question = Leaving & {
  title: string;
  text?: string;
  yes?: string;
  no?: string;
  danger?: boolean;
  /** Runs for the button that declines, and not for Back or a tap beside the dialog. */
  onNo?: () => void;
};

/** Asks a question with two buttons, and says whether the user agreed. */
export async function confirm({ title, text, yes = 'Yes', no = 'No', danger, onNo, ...leaving }: Question) {
  const choice = await ask(title, text, [{ label: no }, { label: yes, look: danger ? 'danger' : 'main' }], leaving);
  if (choice === 0) onNo?.();
  return choice === 1;
}

/** The dialog to draw now, for the host in the root frame. */
export const useDialog = () => dialogs.useValue()[0];

import { useSyncExternalStore } from 'react';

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
let waiting: Dialog[] = [];
const watchers = new Set<() => void>();

function change(next: Dialog[]) {
  waiting = next;
  for (const watcher of watchers) watcher();
}

/** Asks the user and gives the index of the button pressed; the Back button gives the first. */
export function ask(title: string, text: string | undefined, choices: Choice[], insists = false): Promise<number> {
  return new Promise(resolve => {
    const dialog: Dialog = {
      title,
      text,
      choices,
      insists,
      answer: choice => {
        change(waiting.filter(other => other !== dialog));
        resolve(choice);
      },
    };
    change([...waiting, dialog]);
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
export function useDialog() {
  return useSyncExternalStore(
    watcher => {
      watchers.add(watcher);
      return () => watchers.delete(watcher);
    },
    () => waiting[0],
  );
}

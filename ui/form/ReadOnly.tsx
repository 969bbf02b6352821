import { createContext, type ReactNode, use } from 'react';

const Locked = createContext<'greyed' | 'plain' | false>(false);

type Props = {
  when?: boolean;
  /** False leaves typed and picked fields their usual ground: for a document that is there to be read. */
  greys?: boolean;
  children: ReactNode;
};

/** Greys and locks every field inside it. The nearest one counts, so `when={false}` frees a single field again. */
export function ReadOnly({ when = true, greys = true, children }: Props) {
  return <Locked value={when && (greys ? 'greyed' : 'plain')}>{children}</Locked>;
}

/** Whether a field stands in a form that is only shown. */
export const useReadOnly = () => Boolean(use(Locked));

/** Whether that form shows it by a grey ground. */
export const useGreyed = () => use(Locked) === 'greyed';

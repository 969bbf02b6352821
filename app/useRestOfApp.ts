import type { ScreenRow } from '#/core/navigation/screens';
import { stackRows } from './stackRows';

export type RestOfApp = {
  /** The screens after the first, once they are there. */
  rows?: [string, ScreenRow][];
  /** Given when they could not be fetched. */
  fetchAgain?: () => void;
};

/** A phone has all of the app installed. */
export const useRestOfApp = (): RestOfApp => ({ rows: stackRows });

import { useServerRecord } from '#/core/api/useServerRecord';

/** A state of the country. Both texts are its name. */
export type StateItem = { id: string | number; statename: string; value: string };

/** The states, as every form offers them. */
export const useStates = () =>
  useServerRecord<{ data?: StateItem[] | null }>('states', { random: 'xyz' }, { okWhen: 'any' });

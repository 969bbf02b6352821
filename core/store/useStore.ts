import { useSelector } from 'react-redux';
import { listOf } from '#/core/api/listOf';
import type { State } from './store';

/** A value of the store; the component redraws when it changes. */
export const useStore: <Value>(choose: (state: State) => Value) => Value = useSelector;

/** The signed-in user's record, or null for a guest. */
export const useUser = () => useStore(state => (state.user.isLoggedIn ? state.user.user : null));

/** The banner pictures: the signed-in user's own, or else those for everyone. */
export function useBanners() {
  const basic = useStore(state => state.basicUser.basicData);
  return listOf(useUser()?.banner_images ?? basic?.banner_images);
}

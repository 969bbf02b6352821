import { NavigationContext } from '@react-navigation/native';
import { use, useEffect } from 'react';
import { useStable } from './useStable';

/** Acts each time the screen comes back to the front; not when it opens. */
export function useOnReturn(act: () => void) {
  const navigation = use(NavigationContext);
  const onReturn = useStable(act);
  useEffect(() => {
    if (!navigation) return;
    let away = !navigation.isFocused();
    const stops = [
      navigation.addListener('blur', () => (away = true)),
      navigation.addListener('focus', () => {
        if (away) onReturn();
        away = false;
      }),
    ];
    return () => stops.forEach(stop => stop());
  }, [navigation, onReturn]);
}

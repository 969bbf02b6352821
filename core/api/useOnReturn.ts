import { NavigationContext } from '@react-navigation/native';
import { use, useEffect, useEffectEvent } from 'react';

/** Acts each time the screen comes back to the front; not when it opens. */
export function useOnReturn(act: () => void) {
  const navigation = use(NavigationContext);
  const onReturn = useEffectEvent(act);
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
  }, [navigation]);
}

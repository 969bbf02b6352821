import { useEffect, useState } from 'react';
import { AppState } from 'react-native';

export function greetingAt(hour: number) {
  if (hour >= 5 && hour < 12) return 'Good Morning,';
  return hour >= 12 && hour < 17 ? 'Good Afternoon,' : 'Good Evening,';
}

const greetingNow = () => greetingAt(new Date().getHours());

/** Greets by the device's clock. Who takes the phone out again in the morning isn't wished a good evening. */
export function useGreeting() {
  const [greeting, setGreeting] = useState(greetingNow);
  useEffect(() => {
    const watch = AppState.addEventListener('change', () => setGreeting(greetingNow()));
    return () => watch.remove();
  }, []);
  return greeting;
}

import type { View } from 'react-native';

/** Leads a screen reader, and the keyboard, to what has just appeared. */
export const focusOn = (view: View) => (view as unknown as HTMLElement).focus();

import { AccessibilityInfo, type View } from 'react-native';

/** Leads a screen reader to what has just appeared. */
export const focusOn = (view: View) => AccessibilityInfo.sendAccessibilityEvent(view, 'focus');

import { useIsFocused } from '@react-navigation/native';
import { StatusBar } from 'expo-status-bar';

/** For a screen that is light up to its top edge. Below the coloured headers the time and the signs are white. */
export const DarkStatusBar = () => useIsFocused() && <StatusBar style="dark" />;

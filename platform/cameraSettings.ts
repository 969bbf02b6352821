import { Camera } from 'expo-camera';
import { Linking, Platform } from 'react-native';

/** iOS asks for the camera only once. After a refusal this opens the app's page in the settings. */
export async function openSettingsIfCameraIsBlocked() {
  if (Platform.OS !== 'ios') return;
  const { granted, canAskAgain } = await Camera.getCameraPermissionsAsync();
  if (!granted && !canAskAgain) await Linking.openSettings();
}

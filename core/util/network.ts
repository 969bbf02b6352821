import NetInfo from '@react-native-community/netinfo';

/** True, false, or null when the platform cannot tell. */
export async function checkInternetConnection() {
  return (await NetInfo.fetch()).isConnected;
}

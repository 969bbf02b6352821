import NetInfo from '@react-native-community/netinfo';

/** True, false, or null when the platform cannot tell. */
export async function checkInternetConnection() {
  return (await NetInfo.fetch()).isConnected;
}

/** Does the work as soon as there is a network, and again when the next one comes, until it gives true. */
export function untilOnline(work: () => Promise<boolean>) {
  let busy = false;
  const stop = NetInfo.addEventListener(async ({ isConnected }) => {
    if (!isConnected || busy) return;
    busy = true;
    if (await work()) stop();
    busy = false;
  });
}

/** Does the work each time the network returns; gives the function that ends it. */
export function whenBackOnline(work: () => void) {
  let wasOffline = false;
  return NetInfo.addEventListener(({ isConnected }) => {
    if (wasOffline && isConnected) work();
    wasOffline = isConnected === false;
  });
}

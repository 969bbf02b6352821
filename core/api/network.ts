import NetInfo from '@react-native-community/netinfo';

/** True, false, or null when the platform cannot tell. */
export async function checkInternetConnection() {
  let state = await NetInfo.fetch();
  // A phone that is just starting the app says "unknown" for a moment, and not connected.
  for (let tries = 0; state.type === 'unknown' && tries < 5; tries++) {
    await new Promise(done => setTimeout(done, 100));
    state = await NetInfo.refresh();
  }
  return state.isConnected;
}

const NEXT_TRY = 60_000;

/** Does the work as soon as there is a network, with each new one, and each minute that one lasts, until it gives true. */
export function untilOnline(work: () => Promise<boolean>) {
  let busy = false;
  let online: boolean | null = false;
  async function attempt() {
    if (!online || busy) return;
    busy = true;
    if (await work()) stop();
    busy = false;
  }
  const timer = setInterval(attempt, NEXT_TRY);
  const forget = NetInfo.addEventListener(({ isConnected }) => {
    online = isConnected;
    void attempt();
  });
  function stop() {
    clearInterval(timer);
    forget();
  }
}

/** Does the work each time the network returns; gives the function that ends it. */
export function whenBackOnline(work: () => void) {
  let wasOffline = false;
  return NetInfo.addEventListener(({ isConnected }) => {
    if (wasOffline && isConnected) work();
    wasOffline = isConnected === false;
  });
}

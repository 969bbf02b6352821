import NetInfo, { type NetInfoState } from '@react-native-community/netinfo';

/** What the device says of its network from now on. */
export const setNetwork = (isConnected: boolean) =>
  jest.mocked(NetInfo.fetch).mockImplementation(async () => ({ isConnected }) as NetInfoState);

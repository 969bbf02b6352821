import Constants from 'expo-constants';
import type { DeviceFacts } from './deviceFacts';

const facts: DeviceFacts = {
  version: Constants.expoConfig?.version ?? '',
  appId: '',
  brand: 'Browser',
  manufacturer: '',
  model: '',
  sdk: '',
  serialNo: 'unknown',
  systemVersion: '',
};

export const deviceFacts = async () => facts;

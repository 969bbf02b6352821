import Constants from 'expo-constants';
import type { DeviceFacts } from './deviceFacts';

export const appVersion = Constants.expoConfig?.version ?? '';

const facts: DeviceFacts = {
  version: appVersion,
  appId: '',
  brand: 'Browser',
  manufacturer: '',
  model: '',
  sdk: '',
  serialNo: 'unknown',
  systemVersion: '',
};

export const deviceFacts = async () => facts;

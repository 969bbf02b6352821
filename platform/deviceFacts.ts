import * as Application from 'expo-application';
import * as Device from 'expo-device';
import { Platform } from 'react-native';

export type DeviceFacts = {
  /** The installed version of the app. */
  version: string;
  appId: string;
  brand: string;
  manufacturer: string;
  model: string;
  sdk: string;
  serialNo: string;
  systemVersion: string;
};

export const appVersion = Application.nativeApplicationVersion ?? '';

async function read(): Promise<DeviceFacts> {
  return {
    version: appVersion,
    appId: Application.applicationId ?? '',
    brand: Device.brand ?? '',
    manufacturer: Device.manufacturer ?? '',
    model: Device.modelName ?? '',
    sdk: Platform.OS === 'android' ? String(Device.platformApiLevel ?? '') : '',
    serialNo: 'unknown', // neither platform tells an app its serial number any more
    systemVersion: Device.osVersion ?? '',
  };
}

let facts: Promise<DeviceFacts> | undefined;
export const deviceFacts = () => (facts ??= read());

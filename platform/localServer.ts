import { Platform } from 'react-native';

// Where `npm start` answers. The Android emulator sees the computer that it runs on as 10.0.2.2.
export const localServer = Platform.select({ android: 'http://10.0.2.2:8090', default: 'http://localhost:8090' });

import { Platform } from 'react-native';

/** Waits on iOS, where what is opened while a sheet or a menu is still closing never shows. */
export const sheetHasClosed = () => Platform.OS === 'ios' && new Promise(done => setTimeout(done, 600));

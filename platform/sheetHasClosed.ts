import { Platform } from 'react-native';

/**
 * Waits on iOS, where what is opened while a sheet or a menu is still closing never shows.
 * A sheet that is closed while a picker over it still slides away would stay, unseen, and take every touch.
 */
export const sheetHasClosed = () => Platform.OS === 'ios' && new Promise(done => setTimeout(done, 600));

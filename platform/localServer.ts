// Where `npm start` answers. Android gets there by `adb reverse`; 10.0.2.2 would serve an emulator only.
export const localServer = 'http://localhost:8090';

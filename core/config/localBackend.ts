/** The keys that the app and the local back end share. They open nothing else. */
export const localKeys = {
  signing: 'localbackendsigningkey0000000000',
  merchant: 'local-merchant',
  map: 'local-map-key',
};

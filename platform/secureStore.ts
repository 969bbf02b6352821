import * as SecureStore from 'expo-secure-store';

export const secureStore = {
  getItem: (key: string) => SecureStore.getItemAsync(key),
  setItem: (key: string, text: string) => SecureStore.setItemAsync(key, text),
  removeItem: (key: string) => SecureStore.deleteItemAsync(key),
};

import { en } from './en';
import { hin } from './hin';

const tables: Record<string, Record<string, string>> = { en, hin };
let current = 'en';

export function changeLanguage(code: string) {
  current = code;
}

/** The text of a key in the current language, else in English; a text that is no key comes back unchanged. */
export function t(key: string): string {
  // Keys also come from the server: one named like a built-in member ("constructor") is no key.
  const table = [tables[current], en].find(texts => texts && Object.hasOwn(texts, key));
  return table?.[key] ?? key;
}

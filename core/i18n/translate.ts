import { en } from './en';
import { hin } from './hin';

/** The key of a text in the table. A text without one is written where it is shown. */
type TextKey = keyof typeof en;

const tables: Record<string, Partial<typeof en>> = { en, hin };
let current = 'en';

export function changeLanguage(code: string) {
  current = code;
}

/** The text of a key in the current language, else in English. */
export const t = (key: TextKey) => tables[current]?.[key] ?? en[key];

/** For a word of the server that may be a key: its text when it is one, else the word as it came. */
export const translated = (word: string) => (Object.hasOwn(en, word) ? t(word as TextKey) : word);

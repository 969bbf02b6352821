import { hmac } from '@noble/hashes/hmac';
import { sha256 } from '@noble/hashes/sha2';
import { bytesToHex, utf8ToBytes } from '@noble/hashes/utils';

/** Fields of a request in the order in which they are sent: the signature covers the order. */
export type Fields = Record<string, string | string[]>;

/** The hash under the signature. The server has the same one. */
const SIGNATURE_HASH = sha256;

// In this order: the first step must not see the ampersands of the later ones.
const replacements: [character: string, by: string][] = [
  ['&', '&amp;'],
  ['€', '&euro;'],
  ["'", '&apos;'],
  ['¥', '&yen;'],
  ['£', '&pound;'],
  ['•', '&bull;'],
  ['’', '&rsquo;'],
  ['®', '&reg;'],
  ['/', '\\/'],
];

export function replaceSpecialChar(text: string) {
  return replacements.reduce((done, [character, by]) => done.replaceAll(character, by), text);
}

export function signatureOf(record: Fields, key: string) {
  const text = replaceSpecialChar(JSON.stringify(record));
  return bytesToHex(hmac(SIGNATURE_HASH, utf8ToBytes(key), utf8ToBytes(text)));
}

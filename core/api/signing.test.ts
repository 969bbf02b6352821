import { createHmac } from 'node:crypto';
import { replaceSpecialChar, signatureOf } from './signing';

test.each([
  ['R&D', 'R&amp;D'],
  ['&amp;', '&amp;amp;'],
  ['€', '&euro;'], // its ampersand isn't replaced again
  ["it's 5/6", 'it&apos;s 5\\/6'],
  ['¥ £ • ’ ®', '&yen; &pound; &bull; &rsquo; &reg;'],
])('%s is signed as %s', (text, signed) => expect(replaceSpecialChar(text)).toBe(signed));

test('the signature is the keyed hash of the fields as JSON, in their order', () => {
  const expected = createHmac('sha256', 'key')
    .update('{"name":"सौर & छत","ids":["1","2"]}'.replace('&', '&amp;'))
    .digest('hex');
  expect(signatureOf({ name: 'सौर & छत', ids: ['1', '2'] }, 'key')).toBe(expected);
  expect(signatureOf({ ids: ['1', '2'], name: 'सौर & छत' }, 'key')).not.toBe(expected);
});

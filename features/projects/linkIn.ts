/** The address and the words of a link that the server sends as HTML. Blanks in the address are strays. */
export function linkIn(html: string) {
  const url = /href="([^"]*)"/.exec(html)?.[1]?.replace(/\s/g, '');
  const label = html
    .replace(/<a\b[^>]*>/i, '')
    .replace(/<\/a>/i, '')
    .trim();
  return { url, label };
}

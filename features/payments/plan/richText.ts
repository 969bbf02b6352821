/** A stretch of text in one style. */
type Run = { text: string; bold: boolean; italic: boolean };

const entities: Record<string, string> = { nbsp: '\u00a0', amp: '&', lt: '<', gt: '>', quot: '"', apos: "'" };

const decoded = (text: string) =>
  text.replace(/&(#x[\da-f]+|#\d+|[a-z]+);/gi, (entity, name: string) => {
    if (!name.startsWith('#')) return entities[name.toLowerCase()] ?? entity;
    const code = Number(name.replace('#', '0'));
    return code <= 0x10ffff ? String.fromCodePoint(code) : entity;
  });

/** The text of an HTML fragment with its bold, italic and line breaks. Nothing else of the markup has any effect. */
export function runsOf(html: string): Run[] {
  const runs: Run[] = [];
  const depth = { bold: 0, italic: 0 };
  let breaks = '';
  const parts = html.replace(/<(script|style)\b[^]*?(<\/\1\s*>|$)|<!--[^]*?-->/gi, '').split(/(<\/?[a-z][^>]*>)/i);
  for (const part of parts) {
    const [, closes, tag] = /^<(\/?)([a-z\d]+)[^>]*>$/.exec(part.toLowerCase()) ?? [];
    const style = tag === 'b' || tag === 'strong' ? 'bold' : tag === 'i' || tag === 'em' ? 'italic' : undefined;
    if (style) depth[style] = Math.max(0, depth[style] + (closes ? -1 : 1));
    else if (tag === 'br') breaks += '\n';
    else if (tag === 'p' || tag === 'div' || tag === 'li') breaks ||= '\n';
    else if (!tag) {
      const spaced = part.replace(/\s+/g, ' ');
      const text = decoded(breaks || !runs.length ? spaced.trimStart() : spaced);
      if (!text) continue;
      runs.push({ text: (runs.length ? breaks : '') + text, bold: depth.bold > 0, italic: depth.italic > 0 });
      breaks = '';
    }
  }
  return runs;
}

interface References {
  title: string;
  lines: readonly string[];
  heads: readonly [shop: string, reference: string];
  references: readonly { shops: string; number: string }[];
}

const CHARACTERS: Readonly<Record<string, string>> = { '&': '&amp;', '<': '&lt;', '>': '&gt;' };

const escape = (text: string): string => text.replace(/[&<>]/g, (one) => CHARACTERS[one]!);

const row = (tag: 'td' | 'th', cells: readonly string[]): string =>
  `<tr>${cells.map((cell) => `<${tag}>${escape(cell)}</${tag}>`).join('')}</tr>`;

/** A page to take along to the shop. */
export const drawReferences = ({ title, lines, heads, references }: References): string =>
  `<!doctype html><meta charset="utf-8"><title>${escape(title)}</title>
<style>body{font:16px/1.5 Inter,sans-serif;color:#0c1f3f;margin:32px}h1{font-weight:300}table{border-collapse:collapse}th,td{text-align:left;padding:8px 32px 8px 0;border-bottom:1px solid #dde3ec}td+td{font-weight:600}</style>
<h1>${escape(title)}</h1>${lines.map((line) => `<p>${escape(line)}</p>`).join('')}
<table>${row('th', heads)}${references.map(({ shops, number }) => row('td', [shops, number])).join('')}</table>`;

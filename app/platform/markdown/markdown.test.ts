import { lexer } from 'marked';

import { parseMarkdown } from '.';

test.each([
  '> quoted\n> text\n\nand more',
  'Underlined\n===\n\nSo is\nthis one\n   ---\n',
  '<div>\nelement\n</div>\n\n<b>begins</b> a line',
  '- a list\n  > with a quote\n\n  Head\n  ---',
])('parses %j like the unmodified library', (text) => {
  expect(parseMarkdown(text)).toEqual(lexer(text));
});

import { lexer, type Token } from 'marked';

import { whenAtRest } from '#/platform/idle';

export type { MarkedToken, Token } from 'marked';

/** What a text in Markdown is made of. */
export const readMarkdown = (text: string): Token[] => lexer(text);

// The first text takes twenty times as long to read as the next: no press should wait for that.
void whenAtRest().then(() =>
  readMarkdown('A **text** with [a link](https://norvane.example)\n\n- and\n- a list'),
);

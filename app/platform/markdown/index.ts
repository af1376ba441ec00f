import { Marked, type Token } from 'marked';

import { waitForIdleAfterStartup } from '#/platform/idle';

export type { MarkedToken, Token } from 'marked';

/** Lets the reader try its own pattern (`false`) only on a text that this one fits. */
const onlyIfMatching = (pattern: RegExp) => (text: string) =>
  pattern.test(text) ? false : undefined;

/** A browser takes long to get ready for the reader's patterns of these, which few texts need. */
const reader = new Marked({
  tokenizer: {
    blockquote: onlyIfMatching(/^ {0,3}>/),
    html: onlyIfMatching(/^ {0,3}</),
    lheading: onlyIfMatching(/^[^\n]+(?:\n[^\n]+)*?\n {0,3}[=-]/),
  },
});

/** What a text in Markdown is made of. */
export const parseMarkdown = (text: string): Token[] => reader.lexer(text);

const SAMPLE = 'A **text** with [a link](https://norvane.example)\n\n- and\n- a list';

/**
 * Reads a first text, which takes many times as long as the next: no press should wait for that. A browser makes a
 * pattern fast when it is used again.
 */
export const warmUpParser = (): void => {
  parseMarkdown(SAMPLE);
  parseMarkdown(SAMPLE);
};
void waitForIdleAfterStartup().then(warmUpParser);

import { Marked, type Token } from 'marked';

import { waitForIdleAfterStartup } from '#/platform/idle';

export type { MarkedToken, Token } from 'marked';

/** Uses the library's own pattern (`false`) only if a text matches this simpler one. */
const onlyIfMatching = (pattern: RegExp) => (text: string) =>
  pattern.test(text) ? false : undefined;

/**
 * Browsers take long to compile the library's patterns for these elements, which few texts contain.
 */
const parser = new Marked({
  tokenizer: {
    blockquote: onlyIfMatching(/^ {0,3}>/),
    html: onlyIfMatching(/^ {0,3}</),
    lheading: onlyIfMatching(/^[^\n]+(?:\n[^\n]+)*?\n {0,3}[=-]/),
  },
});

export const parseMarkdown = (text: string): Token[] => parser.lexer(text);

const SAMPLE = 'A **text** with [a link](https://norvane.example)\n\n- and\n- a list';

/**
 * The first text takes many times as long to parse as the next, and no press should wait for that.
 * The sample is parsed twice because browsers optimize a pattern when it is used again.
 */
export const warmUpParser = (): void => {
  parseMarkdown(SAMPLE);
  parseMarkdown(SAMPLE);
};
void waitForIdleAfterStartup().then(warmUpParser);

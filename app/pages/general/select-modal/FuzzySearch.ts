interface MatchOptions {
  pre?: string;
  post?: string;
  caseSensitive?: boolean;
}

interface Match {
  rendered: string;
  score: number;
}

interface SearchResult<Element> {
  string: string;
  score: number;
  index: number;
  original: Element;
}

interface FilterOptions<Element> extends MatchOptions {
  extract?: (element: Element) => string;
}

/** Finds texts that contain the letters of a pattern in order. Consecutive letters score higher. */
export class FuzzySearch {
  static match(
    pattern: string,
    text: string,
    { pre = '', post = '', caseSensitive = false }: MatchOptions = {},
  ): Match | null {
    const normalizedPattern = caseSensitive ? pattern : pattern.toLowerCase();
    const normalizedText = caseSensitive ? text : text.toLowerCase();
    let rendered = '';
    let found = 0;
    let run = 0;
    let total = 0;
    for (let index = 0; index < text.length; index += 1) {
      const isMatch =
        found < normalizedPattern.length && normalizedText[index] === normalizedPattern[found];
      rendered += isMatch ? pre + text[index] + post : text[index];
      found += isMatch ? 1 : 0;
      run = isMatch ? 2 * run + 1 : 0;
      total += run;
    }
    if (found < normalizedPattern.length) {
      return null;
    }
    return {
      rendered,
      score: normalizedText === normalizedPattern ? Number.MAX_SAFE_INTEGER : total,
    };
  }

  static test(pattern: string, text: string): boolean {
    return FuzzySearch.match(pattern, text) !== null;
  }

  static simpleFilter(pattern: string, list: readonly string[]): string[] {
    return list.filter((text) => FuzzySearch.test(pattern, text));
  }

  static filter<Element>(
    pattern: string,
    list: readonly Element[] | null | undefined,
    { extract = String, ...options }: FilterOptions<Element> = {},
  ): SearchResult<Element>[] {
    return (list ?? [])
      .flatMap((original, index) => {
        const match = FuzzySearch.match(pattern, extract(original), options);
        return match ? [{ string: match.rendered, score: match.score, index, original }] : [];
      })
      .sort((a, b) => b.score - a.score);
  }
}

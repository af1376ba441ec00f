import { parse, type ParseResult } from 'mrz';

import { MRZ_COUNTRY_CODE_TO_QV_MAP } from './countryCodes';

// The machine-readable zone (MRZ, ICAO 9303) consists of the lines with capital letters, digits and
// "<" at the bottom of passports and visas.

export interface TextBlock {
  text: string;
  cornerPoints: readonly { x: number; y: number }[];
}

/** Number of characters per line, by type of document. */
const LINE_LENGTHS = [44, 36, 30];

export const containsMRZFilterCharacters = (text = ''): boolean => text.includes('<');

/** Restores the filler "<" where text recognition has read other characters. */
export const cleanString = (text: string): string =>
  text.replaceAll(' ', '').replace(/[ecs€«]/g, '<');

/**
 * Text recognition often drops or doubles one or two characters of a long row of fillers. This
 * corrects the longest row, so that the line has a valid length.
 */
const fitLine = (line: string): string => {
  const fillers = (line.match(/<{3,}/g) ?? []).sort(
    (first, second) => second.length - first.length,
  )[0];
  const length = LINE_LENGTHS.find((lineLength) => Math.abs(line.length - lineLength) <= 3);
  if (!fillers || !length) return line;
  const fillerCount = Math.max(fillers.length + length - line.length, 0);
  return line.replace(fillers, '<'.repeat(fillerCount));
};

/** Joins blocks with lines of the same zone, because some cameras return each line as a block. */
export const joinZoneLines = (blocks: readonly TextBlock[]): TextBlock[] => {
  const joined: TextBlock[] = [];
  for (const block of blocks) {
    const last = joined.at(-1);
    if (last && [last, block].every(({ text }) => containsMRZFilterCharacters(text))) {
      joined[joined.length - 1] = { ...last, text: `${last.text}\n${block.text}` };
    } else joined.push(block);
  }
  return joined;
};

/**
 * Returns null if the text is not a machine-readable zone, or if its check digits show that it was
 * misread.
 */
export const parseScannedTextToDocument = (text: string): ParseResult | null => {
  try {
    const zone = parse(text.trim().split(/\r?\n/).map(fitLine), { autocorrect: true });
    const isMisread = zone.details.some(
      ({ field, valid }) =>
        /^(documentNumber|expirationDate)CheckDigit$/.test(field ?? '') && !valid,
    );
    return isMisread ? null : zone;
  } catch {
    return null;
  }
};

/** Converts "310820" to "2031-08-20". */
export const formatDateFromMRZValue = (value?: string | null): string => {
  const [, year, month, day] = /^(\d\d)(\d\d)(\d\d)$/.exec(value ?? '') ?? [];
  if (!year) return '';
  return `${Number(year) > 68 ? 19 : 20}${year}-${month}-${day}`;
};

export const toCountry = (code?: string | null): string =>
  MRZ_COUNTRY_CODE_TO_QV_MAP.get(code ?? '') ?? '';

export const getZoneField = (zone: ParseResult, field: string): string | null | undefined =>
  zone.details.find((detail) => detail.field === field)?.value;

import { parse, type ParseResult } from 'mrz';

import { MRZ_COUNTRY_CODE_TO_QV_MAP } from './countryCodes';

// The lines of capitals, digits and "<" at the lower edge of passports and visas (ICAO 9303).

/** Text that stands together in a picture of the camera. */
export interface TextBlock {
  /** Its lines, separated by line feeds. */
  text: string;
  cornerPoints: readonly { x: number; y: number }[];
}

/** How many characters a line of each kind of document has. */
const LINE_LENGTHS = [44, 36, 30];

export const containsMRZFilterCharacters = (text = ''): boolean => text.includes('<');

/** Takes back what is often read in place of fillers. */
export const cleanString = (text: string): string =>
  text.replaceAll(' ', '').replace(/[ecs€«]/g, '<');

/** Of many fillers in a row one or two get lost or are read twice: makes the longest row of them fit. */
const fitLine = (line: string): string => {
  const fillers = (line.match(/<{3,}/g) ?? []).sort((one, other) => other.length - one.length)[0];
  const length = LINE_LENGTHS.find((wanted) => Math.abs(line.length - wanted) <= 3);
  if (!fillers || !length) return line;
  const wanted = Math.max(fillers.length + length - line.length, 0);
  return line.replace(fillers, '<'.repeat(wanted));
};

/** Blocks whose lines belong to one zone, joined: some cameras tell each line by itself. */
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

/** The zone's fields, or null for a text that is none, or whose check digits show that it was misread. */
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

/** "310820" to "2031-08-20". */
export const formatDateFromMRZValue = (value?: string | null): string => {
  const [, year, month, day] = /^(\d\d)(\d\d)(\d\d)$/.exec(value ?? '') ?? [];
  if (!year) return '';
  return `${Number(year) > 68 ? 19 : 20}${year}-${month}-${day}`;
};

export const toCountry = (code?: string | null): string =>
  MRZ_COUNTRY_CODE_TO_QV_MAP.get(code ?? '') ?? '';

/** What the zone says in a field; nothing where its kind of document has no such field. */
export const getZoneField = (zone: ParseResult, field: string): string | null | undefined =>
  zone.details.find((detail) => detail.field === field)?.value;

import type { ParseResult } from 'mrz';

import {
  cleanString,
  containsMRZFilterCharacters,
  formatDateFromMRZValue,
  joinZoneLines,
  parseScannedTextToDocument,
  getZoneField,
  type TextBlock,
  toCountry,
} from './machineReadableZone';

export interface ScannedPassport {
  passportNumber?: string;
  passportExpiry?: string;
  passportIssuer?: string;
  passportNationality?: string;
}

const LINE_LENGTH = 44;

/**
 * Adds missing fillers at the end of both lines. In a Mexican passport, also corrects a "G" that
 * was read as a "6".
 */
export const fixPassport = (text: string): string => {
  const [first, second] = text.split('\n');
  if (!first?.startsWith('P') || second === undefined) return text;
  const isMexican = `${first}${second}`.includes('MEX');
  const number = isMexican ? second.replace(/^6/, 'G') : second;
  return `${first.padEnd(LINE_LENGTH, '<')}\r\n${number.padEnd(LINE_LENGTH, '<')}`;
};

const getQVPassportFromMRZ = (zone: ParseResult): ScannedPassport => ({
  passportNumber: getZoneField(zone, 'documentNumber') ?? '',
  passportExpiry: formatDateFromMRZValue(getZoneField(zone, 'expirationDate')),
  passportIssuer: toCountry(getZoneField(zone, 'issuingState')),
  passportNationality: toCountry(getZoneField(zone, 'nationality')),
});

export const getPassportInfoFromRecognizedTextOCR = (
  blocks: readonly TextBlock[],
): ScannedPassport | null => {
  // Try each block alone first: a block with a wrongly recognized "<" can stand right before a
  // complete zone.
  for (const { text } of [...blocks, ...joinZoneLines(blocks)]) {
    const zone =
      containsMRZFilterCharacters(text) &&
      parseScannedTextToDocument(fixPassport(cleanString(text)));
    if (zone && zone.fields.documentCode?.startsWith('P')) return getQVPassportFromMRZ(zone);
  }
  return null;
};

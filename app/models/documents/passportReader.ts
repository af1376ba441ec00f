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

/** The fields of the passport form that a camera can read; a country that it does not know is empty. */
export interface ScannedPassport {
  passportNumber?: string;
  /** "YYYY-MM-DD" */
  passportExpiry?: string;
  /** Countries by their two letters. */
  passportIssuer?: string;
  passportNationality?: string;
}

const LINE_LENGTH = 44;

/** Completes the two lines of a passport, and the "G" of a Mexican one that was read as a "6". */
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

/** The passport in a picture of the camera, or null. */
export const getPassportInfoFromRecognizedTextOCR = (
  blocks: readonly TextBlock[],
): ScannedPassport | null => {
  // Each block by itself first: one with a stray sign may stand right before a good zone.
  for (const { text } of [...blocks, ...joinZoneLines(blocks)]) {
    const zone =
      containsMRZFilterCharacters(text) &&
      parseScannedTextToDocument(fixPassport(cleanString(text)));
    if (zone && zone.fields.documentCode?.startsWith('P')) return getQVPassportFromMRZ(zone);
  }
  return null;
};

/*
 * Reads the number, expiry date and country of a visa from the text blocks of an image, or tells
 * why that failed. Images with too little text or of the front side are ruled out before the
 * search for the zone. The way the blocks formed the zone decides the type, and the type decides
 * where the number is read. If this yields no visa, everything is repeated with neighboring zone
 * lines joined.
 */
import type { ParseResult } from 'mrz';

import { keyMirror } from '#/models/base/keyMirror';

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

/**
 * The number of an EXPRESS visa is printed next to the zone, that of a LASER visa is in the zone.
 */
export const VisaTypes = keyMirror('EXPRESS', 'LASER');

/**
 * Why an image contains no visa: too little text, the side without the zone, or a zone that is not
 * sharp.
 */
export const VisaErrors = keyMirror('TEXT_TOO_SHORT', 'IS_FRONT_SIDE', 'FOCUS');
export type VisaError = keyof typeof VisaErrors;

export interface ScannedVisa {
  number: string;
  expirationDate: string;
  /** Two-letter country code, despite the name. */
  issueCity: string;
}

type VisaReading = { type: keyof typeof VisaTypes } & (
  { error: null; visa: ScannedVisa } | { error: VisaError; visa: null }
);

const MIN_TEXT_LENGTH = 88;
/**
 * A printed date such as 15JAN90 has the length and digits of a visa number, so the month has to
 * rule it out.
 */
const MONTH = /JAN|FEB|MAR|APR|MAY|JUN|JUL|AUG|SEP|OCT|NOV|DEC/;

const isFirstVisaLine = (text: string): boolean =>
  containsMRZFilterCharacters(text) && /^v/i.test(text);

const isScanningFrontSide = (text: string): boolean =>
  /Nationality|Date of Birth|Surname|Sex/.test(text) && !containsMRZFilterCharacters(text);

/**
 * Corner points and width must use the same scale. A block without corner points counts as x 0 and
 * is never chosen.
 */
const findPrintedNumber = (blocks: readonly TextBlock[], width: number): string | undefined =>
  blocks.find(
    ({ text, cornerPoints }) =>
      /^[^a-z¡*%&/$#"!°+\-?\s]{7,8}$/.test(text) &&
      /\d/.test(text) &&
      !MONTH.test(text) &&
      (cornerPoints[0]?.x ?? 0) > width / 2,
  )?.text;

interface FoundZone {
  type: keyof typeof VisaTypes;
  zone: ParseResult | null;
}

const findZone = (blocks: readonly TextBlock[]): FoundZone | undefined => {
  let firstLine: string | undefined;
  let found: FoundZone | undefined;
  for (const { text } of blocks) {
    const isFirst = isFirstVisaLine(text);
    if (!isFirst && firstLine === undefined) continue;
    const zone = parseScannedTextToDocument(cleanString(isFirst ? text : `${firstLine}\n${text}`));
    // A zone complete in one block is a LASER visa, one put together from two blocks an EXPRESS
    // visa.
    found = { type: isFirst && zone ? 'LASER' : 'EXPRESS', zone };
    if (zone) return found;
    // A first line is kept for the next block only; any block in between ends the attempt.
    firstLine = isFirst ? text : undefined;
  }
  return found;
};

export const getVisaInfo = (
  blocks: readonly TextBlock[],
  frame: { width: number },
): VisaReading => {
  const allText = blocks.map(({ text }) => text).join('');
  if (allText.length < MIN_TEXT_LENGTH)
    return { error: 'TEXT_TOO_SHORT', type: 'EXPRESS', visa: null };
  if (isScanningFrontSide(allText)) return { error: 'IS_FRONT_SIDE', type: 'LASER', visa: null };

  const found = findZone(blocks);
  if (!found) return { error: 'TEXT_TOO_SHORT', type: 'EXPRESS', visa: null };
  const { type, zone } = found;
  // In a LASER zone, three letters precede the number: "MEX87654321" gives "87654321".
  const number =
    type === 'LASER'
      ? zone && getZoneField(zone, 'optional1')?.trim().slice(3)
      : findPrintedNumber(blocks, frame.width);
  const expirationDate = formatDateFromMRZValue(zone && getZoneField(zone, 'expirationDate'));
  const issueCity = toCountry(zone && getZoneField(zone, 'nationality'));
  if (!number || !expirationDate || !issueCity) return { error: 'FOCUS', type, visa: null };
  const visa = {
    number: number.replaceAll(' ', '').replace(/o/gi, '0'),
    expirationDate,
    issueCity,
  };
  return { error: null, type, visa };
};

export const readVisa: typeof getVisaInfo = (blocks, frame) => {
  const reading = getVisaInfo(blocks, frame);
  // Joining comes second because it would turn the two lines of an EXPRESS visa into one block,
  // and so into type LASER.
  return reading.visa ? reading : getVisaInfo(joinZoneLines(blocks), frame);
};

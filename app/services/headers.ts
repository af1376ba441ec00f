import { foldNameLetters } from '#/models/trips/accentFolding';

import { clientSettings } from './clientSettings';

export type Headers = Record<string, string>;

export const HEADER_X_QV_APP = { 'X-QV-APP': clientSettings.appIdentifier } as const;

export const HEADER_NIMBRA = {
  authorization: `Nimbra realm=${clientSettings.nimbraRealm},nimbra_app_id=KestrelApp, nimbra_signature_method=NONE`,
} as const;

export const x_clientkey = { 'x-clientkey': clientSettings.clientKeys.lightLookup } as const;
export const POS = { POS: 'mobile' } as const;
export const FLOW = { FLOW: 'MYB' } as const;
export const client = { client: 'ecommerce' } as const;

/**
 * Browsers reject header values with non-ASCII characters, and phones send them in another
 * encoding.
 */
const toAscii = (text: string) => foldNameLetters(text).replace(/[^\x20-\x7e]/g, '');

type UserInput = string | null | undefined;

export const toHeaderText = (input: UserInput): string =>
  toAscii(input ?? '')
    .replace(/["\\]/g, '')
    .trim();

export const getAuthHeaderForTicket = (reservation: UserInput, lastName: UserInput): string =>
  `PNR name="${toHeaderText(lastName)}",reservation="${toHeaderText(reservation)}"`;

export const getAuthHeaderForFrequentFlyer = (
  lastName: UserInput,
  program: UserInput,
  number: UserInput,
): string =>
  `PNR name="${toHeaderText(lastName)}",ffp="${toHeaderText(program)}",ffp_number="${toHeaderText(number)}"`;

export const getAuthHeaderForPNRLight = (): string =>
  `x-clientkey="${clientSettings.clientKeys.lightLookup}",POS="mobile",FLOW="MYB",client="ecommerce"`;

/**
 * Merges headers whose names may differ in capitals. Later ones win; null and undefined are
 * omitted.
 */
export const mergeHeaders = (
  ...records: (Record<string, string | null | undefined> | undefined)[]
): Headers => {
  const merged = new Map<string, [string, string]>();
  for (const record of records) {
    for (const [name, value] of Object.entries(record ?? {})) {
      if (value !== undefined && value !== null) {
        merged.set(name.toLowerCase(), [name, toAscii(value)]);
      }
    }
  }
  return Object.fromEntries(merged.values());
};

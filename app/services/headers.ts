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

/** Browsers refuse header values outside ASCII, and devices send them as other bytes. */
const toAscii = (text: string) => foldNameLetters(text).replace(/[^\x20-\x7e]/g, '');

type Entry = string | null | undefined;

/** Makes what a person typed fit a quoted value of a header. */
export const toHeaderText = (entry: Entry): string =>
  toAscii(entry ?? '')
    .replace(/["\\]/g, '')
    .trim();

/** Text of "X-QV-User-Auth" for a booking code or a ticket number, as a person typed them. */
export const getAuthHeaderForTicket = (reservation: Entry, lastName: Entry): string =>
  `PNR name="${toHeaderText(lastName)}",reservation="${toHeaderText(reservation)}"`;

/** Text of "X-QV-User-Auth" for a frequent-flyer number, as a person typed it. */
export const getAuthHeaderForFrequentFlyer = (
  lastName: Entry,
  program: Entry,
  number: Entry,
): string =>
  `PNR name="${toHeaderText(lastName)}",ffp="${toHeaderText(program)}",ffp_number="${toHeaderText(number)}"`;

export const getAuthHeaderForPNRLight = (): string =>
  `x-clientkey="${clientSettings.clientKeys.lightLookup}",POS="mobile",FLOW="MYB",client="ecommerce"`;

/** Lays header records over one another, later ones winning whatever their capitals; absent values are left out. */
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

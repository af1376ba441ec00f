import { isRecord, getCollectionItems, without, type JsonRecord } from '../jsonRecords';
import { checkPerson } from './checkPerson';
import type { Person } from './types';

/** A document with this number is refused, whatever is done with it. */
export const REJECTED_DOCUMENT_NUMBER = 'X0000000';

type Kind = 'Passport' | 'Visa';

/** The codes with which the profile refuses the first and the second document of a kind. */
const REJECTION_CODES: Record<string, [first: string, second: string]> = {
  createVisa: ['25530707', '25530709'],
  updateVisa: ['25530708', '25530710'],
  deleteVisa: ['25530711', '25530712'],
  createPassport: ['25530713', '25530715'],
  updatePassport: ['25530714', '25530716'],
  deletePassport: ['25530717', '25530718'],
};

interface DocumentWarning {
  code: string;
  msg: string;
  extraInfo: null;
}

const getDocumentNumber = (document: JsonRecord) => document.number ?? document.visaNumber;

/** A list that is absent is now empty after a deletion of that kind, and unchanged otherwise. */
function nextDocuments(
  known: JsonRecord[],
  sent: unknown,
  kind: Kind,
  action: string,
): JsonRecord[] {
  if (isRecord(sent)) return getCollectionItems(sent);
  return action.startsWith(`delete${kind}`) ? [] : known;
}

/** Lays a form over a person. Answers a warning, and changes no document, when one is refused. */
export function savePerson(person: Person, sent: JsonRecord, action: string): DocumentWarning[] {
  checkPerson(sent);
  const { passports, visas } = sent;
  const fields = without(sent, '_meta', 'id', 'passports', 'visas', 'action');
  const filled = Object.entries(fields).filter(
    ([, value]) => value !== null && value !== undefined,
  );
  person.fields = { ...person.fields, ...Object.fromEntries(filled) };
  const next = {
    passports: nextDocuments(person.passports, passports, 'Passport', action),
    visas: nextDocuments(person.visas, visas, 'Visa', action),
  };
  const changed = action.includes('Visa') ? next.visas : next.passports;
  const refused = changed.findIndex(
    (document) => getDocumentNumber(document) === REJECTED_DOCUMENT_NUMBER,
  );
  if (refused >= 0) {
    const code = REJECTION_CODES[action.replace(/Sec$/, '')]?.[refused === 0 ? 0 : 1] ?? '500005';
    return [{ code, msg: 'The document could not be saved.', extraInfo: null }];
  }
  person.passports = next.passports;
  person.visas = next.visas;
  return [];
}

/*
 * Merges the data that a member sends into the stored person. Plain fields are merged first, then
 * the new passports and visas are worked out beside the old ones, and they replace them only if no
 * document is rejected.
 */
import { isRecord, getCollectionItems, omit, type JsonRecord } from '../jsonRecords';
import { checkPerson } from './checkPerson';
import type { Person } from './types';

export const REJECTED_DOCUMENT_NUMBER = 'X0000000';

type Kind = 'Passport' | 'Visa';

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

/** After a deletion, a missing list is empty. After other actions, it means that nothing has changed. */
function nextDocuments(
  known: JsonRecord[],
  sent: unknown,
  kind: Kind,
  action: string,
): JsonRecord[] {
  // A record with an empty collection counts as sent, so it empties the list whatever the action
  // is.
  if (isRecord(sent)) return getCollectionItems(sent);
  return action.startsWith(`delete${kind}`) ? [] : known;
}

/**
 * Saves the entered data. If a document is rejected, returns a warning and leaves all documents
 * unchanged.
 */
export function savePerson(person: Person, sent: JsonRecord, action: string): DocumentWarning[] {
  checkPerson(sent);
  const { passports, visas } = sent;
  const fields = omit(sent, '_meta', 'id', 'passports', 'visas', 'action');
  // Fields that are null or missing keep their stored value. An empty text does replace it.
  const filled = Object.entries(fields).filter(
    ([, value]) => value !== null && value !== undefined,
  );
  person.fields = { ...person.fields, ...Object.fromEntries(filled) };
  const next = {
    passports: nextDocuments(person.passports, passports, 'Passport', action),
    visas: nextDocuments(person.visas, visas, 'Visa', action),
  };
  // Only the kind of document that the action names is searched for a rejected number. An action
  // without 'Visa' counts as one about passports.
  const changed = action.includes('Visa') ? next.visas : next.passports;
  const rejectedIndex = changed.findIndex(
    (document) => getDocumentNumber(document) === REJECTED_DOCUMENT_NUMBER,
  );
  if (rejectedIndex >= 0) {
    // 'updateVisaSec' is looked up as 'updateVisa'. A rejected first visa then gives '25530708', a
    // later one '25530710', and an unknown action '500005'.
    const code =
      REJECTION_CODES[action.replace(/Sec$/, '')]?.[rejectedIndex === 0 ? 0 : 1] ?? '500005';
    return [{ code, msg: 'The document could not be saved.', extraInfo: null }];
  }
  person.passports = next.passports;
  person.visas = next.visas;
  return [];
}

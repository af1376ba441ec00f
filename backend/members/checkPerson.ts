/*
 * Refuses personal data whose fields have the wrong shape, before other code stores or reads them.
 * It throws for the first bad field found, and missing fields pass.
 */
import plainDetails from '../../app/static/seeds/plainDetails.json';
import { isRecord, getCollectionItems, type JsonRecord, omit } from '../jsonRecords';
import { ApiError } from '../server/responses';

const TEXTS = [
  ...Object.keys(plainDetails),
  'firstName',
  'lastName',
  'middleName',
  'nickname',
  'residenceCountryCode',
  'countryOfResidence',
];
const LISTS = ['passports', 'visas', 'contactDetails', 'frequentFlyerPrograms', 'phones'];
/**
 * The lists appear here too, because a list must arrive as a record around its items. A bare array
 * is refused.
 */
const RECORDS = [...LISTS, 'emergencyContact', 'preferences', 'travelDocument', 'visaInfo'];

const isText = (value: unknown): boolean => typeof value !== 'object' || value === null;

export function checkPerson(person: JsonRecord) {
  const invalidField =
    TEXTS.find((name) => !isText(person[name])) ??
    RECORDS.find((name) => person[name] && !isRecord(person[name])) ??
    LISTS.find((name) =>
      getCollectionItems(person[name]).some(
        (item) => !Object.values(omit(item, '_meta')).every(isText),
      ),
    );
  if (invalidField)
    throw new ApiError(400, 'FIELD_INVALID', `${invalidField} is of another type.`, 'FIX');
}

import plainDetails from '../../app/static/seeds/plainDetails.json';
import { isRecord, getCollectionItems, type JsonRecord, without } from '../jsonRecords';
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
const RECORDS = [...LISTS, 'emergencyContact', 'preferences', 'travelDocument', 'visaInfo'];

const isText = (value: unknown): boolean => typeof value !== 'object' || value === null;

/** Refuses a person whose fields are of another type than the API's, before anybody trips over them. */
export function checkPerson(person: JsonRecord) {
  const wrong =
    TEXTS.find((name) => !isText(person[name])) ??
    RECORDS.find((name) => person[name] && !isRecord(person[name])) ??
    LISTS.find((name) =>
      getCollectionItems(person[name]).some(
        (item) => !Object.values(without(item, '_meta')).every(isText),
      ),
    );
  if (wrong) throw new ApiError(400, 'FIELD_INVALID', `${wrong} is of another type.`, 'FIX');
}

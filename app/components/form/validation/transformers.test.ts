import { getDateHint, setDateLocale } from '#/config/dates/dateLocale';
import { formatDateInput, toStoredDate } from '#/models/forms/dateText';
import * as transform from './transformers';

it.each([
  ['es', 'us', '05/03/1990', 'DD/MM/AAAA'],
  ['en', 'eu', '05/03/1990', 'DD/MM/YYYY'],
  ['en', 'mx', '03/05/1990', 'MM/DD/YYYY'],
])(
  'reads, shows, and hints at dates in the order of %s-%s',
  (language, storefront, typed, hint) => {
    setDateLocale({ storefront, language });
    expect(toStoredDate(typed)).toBe('1990-03-05');
    expect(formatDateInput('1990-03-05')).toBe(typed);
    expect(getDateHint()).toBe(hint);
  },
);

it('keeps the displayed text of an impossible date', () => {
  setDateLocale({ storefront: 'mx', language: 'es' });
  expect(transform.formUIDateInputOutputTransformer('31022020')).toBe('31/02/2020');
});

it.each([
  ['4111111111111111', '4111 1111 1111 1111'],
  ['41111111111111119', '4111 1111 1111 1111'],
  ['37828', '3782 8'],
  ['3782822463100051', '3782 822463 10005'],
  [undefined, ''],
])('groups the card number %s', (digits, shown) => {
  expect(transform.formUICreditCardInputTransformer(digits)).toBe(shown);
});

it.each([
  ['12/2', '12/2', '122'],
  ['12/25', '12/25', '12-25'],
  ['12/2029', '12/29', '12-29'],
  ['13/25', '13/25', 'Invalid Date'],
])('formats and parses the expiry date %s', (typed, shown, stored) => {
  expect(transform.formInputTransformerExpireDate(typed)).toBe(shown);
  expect(transform.formOutputTransformerExpireDate(typed)).toBe(stored);
});

const enterExpiry = (pieces: readonly string[]) => {
  const shown = pieces.reduce(
    (text, piece) =>
      transform.formInputTransformerExpireDate(transform.normalizeExpiry(text + piece)),
    '',
  );
  return transform.formOutputTransformerExpireDate(shown);
};

it.each([
  ['1/29', '01-29'],
  ['5/30', '05-30'],
  ['530', '05-30'],
  ['12/2029', '12-29'],
  ['1/2029', '01-29'],
  ['01 / 2029', '01-29'],
  ['1129', '11-29'],
])('accepts the expiry date %s, whether it is typed or pasted', (text, stored) => {
  expect([enterExpiry([...text]), enterExpiry([text])]).toEqual([stored, stored]);
});

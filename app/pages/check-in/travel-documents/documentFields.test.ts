import { makeCart } from '#/models/trips/fixtures';
import { writeBookedTraveler } from '#/models/trips/transformers/writeBookedTraveler';

import { applyTravelerValues } from '../shared/applyTravelerValues';
import {
  validateDocuments,
  type DocumentValues,
  isDocumentExpiryWarning,
  toTimaticValues,
} from './documentFields';

const typed: DocumentValues = {
  visaNumber: 'K1234567',
  visaExpirationDate: '2032-06-05',
  visaEmisionCountry: 'MX',
  visaCountry: 'US',
  numberDocument: '123456789',
  cardIssuer: 'US',
  cardExpirationDate: '2030-01-02',
  cardCountry: 'US',
};

const applyDocument = (paper: DocumentValues['paper'], infant = false) => {
  const document = { documentNumber: 'G12345678', nationality: 'MX' };
  const cart = makeCart([
    {
      isSelectedToCheckin: true,
      firstName: 'Ana',
      travelDocument: document,
      hasInfant: true,
      infantFirstName: 'Leo',
      infantTravelDocument: document,
    },
  ]);
  const traveler = cart.getTravelersListToTravelerForm()[infant ? 1 : 0]!;
  return applyTravelerValues(
    cart,
    traveler,
    toTimaticValues({ ...typed, paper }),
  ).travelerInfo.first()!;
};

test('only the chosen paper reaches the airline, for an infant by its adult', () => {
  expect(applyDocument('visa')).toMatchObject({
    visaInfo: { number: 'K1234567', expirationDate: '2032-06-05', birthPlace: 'MX' },
    permanentResidentCardInfo: null,
  });
  expect(applyDocument('card')).toMatchObject({
    visaInfo: null,
    permanentResidentCardInfo: { numberDocument: '123456789', expirationDate: '2030-01-02' },
  });
  expect(applyDocument('eta')).toMatchObject({ visaInfo: null, timaticInfo: { eTA: true } });
  expect(applyDocument('visa', true)).toMatchObject({
    visaInfo: null,
    infantVisaInfo: { number: 'K1234567' },
  });
});

test('a paper that another one replaces, or none, is taken back at the airline', () => {
  const held = { number: 'K1234567', issueCity: 'MX' };
  const cart = makeCart([
    {
      isSelectedToCheckin: true,
      visaInfo: held,
      hasInfant: true,
      infantTravelDocument: { documentNumber: 'G12345678' },
      infantVisaInfo: held,
    },
  ]);
  const send = (place: number, paper: DocumentValues['paper']) => {
    const traveler = cart.getTravelersListToTravelerForm()[place]!;
    return writeBookedTraveler(
      applyTravelerValues(
        cart,
        traveler,
        toTimaticValues({ ...typed, paper }),
      ).travelerInfo.first()!,
    );
  };
  expect(send(0, 'eta')).toMatchObject({ visaInfo: null, infant: { visaInfo: held } });
  expect(send(0, 'card')).toMatchObject({
    visaInfo: null,
    permanentResidentCardInfo: { numberDocument: '123456789' },
  });
  expect(send(0, 'none')).toMatchObject({ visaInfo: null, infant: { visaInfo: held } });
  expect(send(1, 'card')).toMatchObject({ visaInfo: held, infant: { visaInfo: null } });
});

test.each([
  ['good for years', '2032-06-05', undefined],
  ['ends soon after the trip', '2030-03-01', 'warning'],
  ['ends before the trip', '2030-01-09', 'error'],
  ['ends on a day that no calendar has', '31/02/2032', 'error'],
])('a visa that is %s', (_name, visaExpirationDate, expected) => {
  const values = { ...typed, paper: 'visa', visaExpirationDate, departureDate: '2030-01-10' };
  const error = validateDocuments(values).visaExpirationDate;
  const kind = isDocumentExpiryWarning(error, values) ? 'warning' : 'error';
  expect(error && kind).toBe(expected);
});

test('a residence card may tell since when its owner lives there', () => {
  const card = { ...typed, cardIssueDate: '2009-03-01', departureDate: '2029-01-10' };
  expect(validateDocuments(card)).toEqual({});
});

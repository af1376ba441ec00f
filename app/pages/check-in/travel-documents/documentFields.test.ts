import { makeCart } from '#/models/trips/fixtures';
import { writeBookedTraveler } from '#/models/trips/transformers/writeBookedTraveler';

import { applyTravelerValues } from '../shared/applyTravelerValues';
import {
  validateDocuments,
  type DocumentValues,
  getStayValues,
  isDocumentExpiryWarning,
  toTimaticValues,
} from './documentFields';

const documentValues: DocumentValues = {
  visaNumber: 'K1234567',
  visaExpirationDate: '2032-06-05',
  visaEmisionCountry: 'MX',
  visaCountry: 'US',
  numberDocument: '123456789',
  cardIssuer: 'US',
  cardExpirationDate: '2030-01-02',
  cardCountry: 'US',
  cardStayType: 'BUSINESS',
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
    toTimaticValues({ ...documentValues, paper }),
  ).travelerInfo.first()!;
};

test('only the selected document is saved, and that of an infant with its adult', () => {
  expect(applyDocument('visa')).toMatchObject({
    visaInfo: { number: 'K1234567', expirationDate: '2032-06-05', birthPlace: 'MX' },
    permanentResidentCardInfo: null,
  });
  expect(applyDocument('card')).toMatchObject({
    visaInfo: null,
    permanentResidentCardInfo: { numberDocument: '123456789', expirationDate: '2030-01-02' },
    timaticInfo: { stayType: 'BUSINESS' },
  });
  expect(applyDocument('eta')).toMatchObject({ visaInfo: null, timaticInfo: { eTA: true } });
  expect(applyDocument('visa', true)).toMatchObject({
    visaInfo: null,
    infantVisaInfo: { number: 'K1234567' },
  });
});

test.each<DocumentValues['paper']>(['visa', 'eta', 'none'])(
  'a traveler who replaces a residence card (%s) no longer enters as a resident',
  (paper) => {
    const select = (cart: ReturnType<typeof makeCart>, selected: DocumentValues['paper']) =>
      applyTravelerValues(
        cart,
        cart.getTravelersListToTravelerForm()[0]!,
        toTimaticValues({ ...documentValues, paper: selected }),
      );
    const cart = select(makeCart([{ isSelectedToCheckin: true }]), 'card');
    const getType = ({ travelerInfo }: typeof cart) =>
      travelerInfo.first()!.timaticInfo?.residencyDocumentType;
    expect([getType(cart), getType(select(cart, paper))]).toEqual([3, 1]);
  },
);

test('a document that the traveler replaces or no longer has is removed from the booking', () => {
  const visa = { number: 'K1234567', issueCity: 'MX' };
  const cart = makeCart([
    {
      isSelectedToCheckin: true,
      visaInfo: visa,
      hasInfant: true,
      infantTravelDocument: { documentNumber: 'G12345678' },
      infantVisaInfo: visa,
    },
  ]);
  const toRecord = (passengerIndex: number, paper: DocumentValues['paper']) => {
    const traveler = cart.getTravelersListToTravelerForm()[passengerIndex]!;
    return writeBookedTraveler(
      applyTravelerValues(
        cart,
        traveler,
        toTimaticValues({ ...documentValues, paper }),
      ).travelerInfo.first()!,
    );
  };
  expect(toRecord(0, 'eta')).toMatchObject({ visaInfo: null, infant: { visaInfo: visa } });
  expect(toRecord(0, 'card')).toMatchObject({
    visaInfo: null,
    permanentResidentCardInfo: { numberDocument: '123456789' },
  });
  expect(toRecord(0, 'none')).toMatchObject({ visaInfo: null, infant: { visaInfo: visa } });
  expect(toRecord(1, 'card')).toMatchObject({ visaInfo: visa, infant: { visaInfo: null } });
});

test.each([
  ['is valid for years', '2032-06-05', undefined],
  ['expires soon after the trip', '2030-03-01', 'warning'],
  ['expires before the trip', '2030-01-09', 'error'],
  ['has an impossible expiry date', '31/02/2032', 'error'],
])('a visa that %s (%s) causes: %s', (_name, visaExpirationDate, expected) => {
  const values = {
    ...documentValues,
    paper: 'visa',
    visaExpirationDate,
    departureDate: '2030-01-10',
  };
  const error = validateDocuments(values).visaExpirationDate;
  const kind = isDocumentExpiryWarning(error, values) ? 'warning' : 'error';
  expect(error && kind).toBe(expected);
});

test('the issue date of a residence card can be long ago', () => {
  const card = { ...documentValues, cardIssueDate: '2009-03-01', departureDate: '2029-01-10' };
  expect(validateDocuments(card)).toEqual({});
});

test('a traveler keeps the reason for their stay, and returns with the first traveler', () => {
  const [first, second] = makeCart([
    { isSelectedToCheckin: true, timaticInfo: { stayType: 'BUSINESS', returnDate: '2030-02-01' } },
    { isSelectedToCheckin: true, timaticInfo: { stayType: 'DUTY' } },
  ]).getTravelersListToTravelerForm();
  expect(getStayValues(second!, first)).toEqual({ stayType: 'DUTY', returnDate: '2030-02-01' });
});

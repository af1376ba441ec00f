import { CartPNR } from '#/models/cart/CartPNR';
import { makeLeg } from '#/models/trips/fixtures';
import { setClock } from '#/platform/clock';
import { clearRecordedCalls, recordedCalls } from '#/platform/external-services';

import { getTrackEventCheckInStepParams } from './checkInTracking';
import { logB2B2C } from './logB2B2C';

afterAll(() => setClock());

test('returns the analytics parameters of a check-in step', () => {
  setClock(new Date(2026, 2, 7, 9, 5));
  const travelers = [{ id: '1', isSelectedToCheckin: true }, { id: '2' }, { id: '3' }];
  const legUIModel = makeLeg({ legNumber: 2, marketFlight: 'INTERNATIONAL' });
  expect(
    getTrackEventCheckInStepParams({
      shoppingCartModel: CartPNR.create({ travelerInfo: travelers }),
      pnrUIModel: {},
      legUIModel,
      stepCheckin: 'seat-cki',
    }),
  ).toEqual({
    checkinRoute: 'MEX|GDL',
    typeRoute: 'Return',
    typeFlight: 'NA',
    stepCheckin: 'seat-cki',
    departureTime: '202612240830',
    checkinTime: '202603070905',
    passengersNumber: 3,
    passengerStatus: 'Check-in reprint',
    airline: 'QV',
    region: 'International',
  });
});

test('tracks seats only if they were bought with a corporate benefit', () => {
  const log = (clid: object, leg = makeLeg(), travelers = [{ ticketNumber: '1' }, {}]) => {
    clearRecordedCalls();
    logB2B2C({ pnrCode: 'ABC123', clid }, leg, travelers);
    return recordedCalls()[0]?.arguments;
  };
  const benefit = { applyCorporateBenefit: true, companyNumber: '77' };
  expect(log({ companyNumber: '77' })).toBeUndefined();
  expect(log({ ...benefit, b2bCompanyName: 'ACME' })).toEqual([
    'B2B2C',
    {
      eventAction: 'B2B2CMessaging',
      eventCategory: 'personalizado-pseats',
      eventLabel: 'APP-MYB',
      departureRoute: 'MEX|GDL',
      PNR: 'ABC123',
      ticketNumber: '1',
      SPID: '77',
      totalPassengers: 2,
    },
  ]);
  const unnamed = log({ ...benefit, b2bCompanyName: 'NULL' }, makeLeg({}, []), []);
  expect(unnamed?.[1]).toMatchObject({ eventCategory: 'generico-pseats', departureRoute: null });
  expect(unnamed?.[1]).not.toHaveProperty('totalPassengers');
});

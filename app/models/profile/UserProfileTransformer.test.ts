import { BaseModel } from '#/models/base/BaseModel';

import { UserProfileTransformer } from './UserProfileTransformer';

const list = (...entries: unknown[]) => ({ _collection: entries });

test('a profile is read without a card that cannot be parsed, and without the flights of a trip that cannot be parsed', () => {
  const profile = UserProfileTransformer.fromAPIModel(
    new BaseModel({
      passengerData: {},
      account: { benefits: list() },
      settings: {},
      corporateProgram: {},
      uatpCreditCards: list(),
      travelers: list({ firstName: 'Eva' }),
      personalCreditCards: list({ id: 1 }, { id: 2, billingAddress: {}, phone: {} }),
      myTrips: list({}, { reservationCode: 'ABIERT', bookedLegCollection: list({}) }),
    }),
  );
  expect(profile).toMatchObject({
    travelers: [{ firstName: 'Eva' }],
    personalCreditCards: [{ id: 2 }],
    myTrips: [{ pnrCode: 'ABIERT', legs: [] }],
  });
});

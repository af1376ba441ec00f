/*
 * Checks how a profile response is read when parts of it are missing or cannot be parsed. Both
 * tests run the transformer on a `BaseModel`, and the first also builds the UI model from the
 * result.
 */
import { BaseModel } from '#/models/base/BaseModel';

import { UserProfileUIModel } from './UserProfileUIModel';
import { UserProfileTransformer } from './UserProfileTransformer';

test('a profile without lists is read, and shows the first name in place of the display name', () => {
  // `passengerData` and `account` are present because the transformer requires both. The rest is
  // left out on purpose.
  const record = new BaseModel({ passengerData: { firstName: 'Eva' }, account: {} });
  const profile = new UserProfileUIModel(UserProfileTransformer.fromAPIModel(record));
  expect(profile.travelers.items).toEqual([]);
  expect(profile.myTrips.isMissing).toBe(true);
  expect(profile.passengerData.getShortName()).toBe('Eva');
});

/**
 * Wraps entries the way the API sends a list, under `_collection`.
 */
const list = (...entries: unknown[]) => ({ _collection: entries });

test('a profile is read without a card that cannot be parsed, and without the flights of a trip that cannot be parsed', () => {
  // Card 1 has no billing address or phone and is dropped. The empty trip is dropped too, while
  // "ABIERT" stays and loses just its unreadable leg.
  const profile = UserProfileTransformer.fromAPIModel(
    new BaseModel({
      passengerData: {},
      account: {},
      travelers: list({ firstName: 'Eva' }),
      personalCreditCards: list({ id: 1 }, { id: 2, billingAddress: {}, phone: {} }),
      myTrips: list({}, { reservationCode: 'ABIERT', bookedLegCollection: list({}) }),
    }),
  );
  // `toMatchObject` compares the length of arrays, so an entry that was not dropped would fail the
  // test.
  expect(profile).toMatchObject({
    travelers: [{ firstName: 'Eva' }],
    personalCreditCards: [{ id: 2 }],
    myTrips: [{ pnrCode: 'ABIERT', legs: [] }],
  });
});

import {
  cartRecord,
  getSegmentCode,
  product,
  readCart,
  travelerRecord,
} from '#/models/cart/cartFixtures';
import type { CartPNR } from '#/models/cart/CartPNR';
import { UserProfileUIModel } from '#/models/profile/UserProfileUIModel';
import { CartPNRTransformer } from '#/models/trips/transformers/CartPNRTransformer';
import { createAppStore } from '#/store/createAppStore';

import { sendCart } from './sendCart';

test.each([
  [
    'the first program of their profile',
    [
      { id: '2208114', name: 'DL' },
      { id: '7', name: 'QV' },
    ],
  ],
  ['no program if they have none', []],
])('a cart that a member pays with points names %s', async (_what, frequentFlyerPrograms) => {
  const state = (await createAppStore({ reset: true })).getState();
  const userProfile = new UserProfileUIModel({
    ffNumber: 100200302,
    passengerData: { frequentFlyerPrograms },
  });
  const profileData = { ...state.profile.profileData, userToken: 'token', userProfile };
  const cart = readCart(cartRecord([travelerRecord(0, [0])])).setTravelerAncillaryQuantity(
    0,
    product('0CD', 500, 40),
    { legCode: getSegmentCode(0), quantity: 1, withPoints: true },
  );
  const send = jest.fn(async (sentCart: CartPNR) => sentCart);
  await sendCart({ pnrCode: 'SEMANA', cart, send })({
    ...state,
    profile: { ...state.profile, profileData },
  });
  const [sent] = send.mock.calls[0]!;
  const [traveler] = CartPNRTransformer.toAPIModel(sent).travelerInfo._collection;
  expect(JSON.parse(JSON.stringify(traveler))).toMatchObject({
    ManageUserProfileAccount: {
      account: {
        frequentFlyerNumber: '100200302',
        frequentFlyerProgram: frequentFlyerPrograms[0] ?? null,
        login: true,
      },
    },
  });
});

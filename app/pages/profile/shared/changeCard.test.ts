import type { FormValues } from '#/models/forms/valuePath';
import { connectToAirline, createCredentials } from '#/services/airlineTestUtils';
import { type AppStore, isFailure } from '#/store/asyncActions';
import { TrackingActions } from '#/store/tracking/TrackingActions';

import type { CardChange } from './changeCard';

jest.mock('#/config/NavigationService', () => ({
  NavigationService: { showErrorOverlay: jest.fn() },
}));

let airline: Awaited<ReturnType<typeof connectToAirline>>;
let store: AppStore;
let changeCard: typeof import('./changeCard');

beforeAll(async () => {
  airline = await connectToAirline();
  const { createAppStore } = await import('#/store/createAppStore');
  const { signInUserProfile } = await import('#/store/api/signInActions');
  changeCard = await import('./changeCard');
  store = await createAppStore({ reset: true });
  await store.dispatch(signInUserProfile(createCredentials('100200302', true)));
});
afterAll(() => airline.close());

const getWallet = () => store.getState().profile.profileData.userProfile!;

const bankCard = {
  lookupType: 'CREDIT_CARD',
  cardType: 'VISA',
  ccNumber: '4012888888881881',
  cardHolderName: 'Ana Rivera',
  expiryDate: '12/35',
  phone: { isoCode: 'MX', phoneNumber: '5512345678', type: 'mobile' },
};
const giftCard = { cardCode: '123456789012345', expiryDate: '12/35', email: 'ana@example.com' };

test.each([
  {
    kind: 'credit-card',
    cardName: 'VISA',
    change: (change: CardChange, values: FormValues) => changeCard.changeCreditCard(change, values),
    card: bankCard,
    find: () =>
      getWallet().personalCreditCards.items.filter((card) => /1881$/.test(card.maskedCreditCard)),
    saved: {
      expiryDate: '2035-12',
      phone: { country: 'MX', number: '5512345678', type: 'mobile' },
    },
  },
  {
    kind: 'gift-card',
    cardName: 'Gift Card',
    change: (change: CardChange, values: FormValues) => changeCard.changeGiftCard(change, values),
    card: giftCard,
    find: () =>
      getWallet().uatpCreditCards.items.filter(({ cardCode }) => cardCode === giftCard.cardCode),
    saved: { expiryDate: '2035-12' },
  },
])(
  'adds a $kind once, with the latest input, when the user tries again after a lost response',
  async ({ kind, cardName, change, card, find, saved }) => {
    const track = jest.spyOn(TrackingActions, 'trackEventProfileAddCard');
    airline.loseResponse(`${kind}/add`);
    expect(isFailure(await store.dispatch(change('add', card)))).toBe(true);
    expect(track).not.toHaveBeenCalled();
    airline.setFault();
    const email = 'rivera@example.com';
    expect(isFailure(await store.dispatch(change('add', { ...card, email })))).toBe(false);
    expect(airline.getRequestsTo(`${kind}/add`)).toHaveLength(1);
    expect(find()).toMatchObject([{ ...saved, email }]);
    expect(track.mock.calls).toMatchObject([[{ cardName }]]);
    track.mockRestore();
  },
);

test('a new card does not replace one of another brand with the same last digits and expiry date', async () => {
  const visa = { ...bankCard, ccNumber: '4012888888051881', expiryDate: '11/35' };
  const mastercard = { ...visa, cardType: 'MASTER', ccNumber: '5555000000001881' };
  await store.dispatch(changeCard.changeCreditCard('add', visa));
  await store.dispatch(changeCard.changeCreditCard('add', mastercard));
  const added = getWallet().personalCreditCards.items.filter(
    ({ expiryDate }) => expiryDate === '2035-11',
  );
  // Payments distinguish such cards by the code of the brand.
  expect(added).toMatchObject([
    { cardType: 'VISA', cardCode: 'BA' },
    { cardType: 'MASTER', cardCode: 'IK' },
  ]);
});

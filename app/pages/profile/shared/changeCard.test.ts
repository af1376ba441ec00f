import { now } from '#/platform/clock';
import { UserProfileUIModel } from '#/models/profile/UserProfileUIModel';
import { ApiService } from '#/services/ApiService';
import type { AsyncAction, RootState, StoreAccess } from '#/store/asyncActions';
import { TrackingActions } from '#/store/tracking/TrackingActions';
import { changeCreditCard } from './changeCard';

it('sends the card with its phone as the airline knows phones, and tells analytics when it is saved', async () => {
  const add = jest
    .spyOn(ApiService, 'addUserProfileCreditCard')
    .mockResolvedValue({ userProfile: new UserProfileUIModel({}) });
  const state = {
    storefront: { storefront: 'mx' },
    profile: {
      profileData: { userToken: 'token', userProfile: null },
      lastSuccessfulProfileCall: now().getTime(),
      savedLogInData: { accountNumber: null, password: null, remember: false },
    },
  } as RootState;
  const plain: unknown[] = [];
  const dispatch = (action: unknown): unknown => {
    if (typeof action === 'function') {
      return action(dispatch, () => state);
    }
    const { getPromise } = action as Partial<AsyncAction<unknown>>;
    const access = { dispatch, getState: () => state } as StoreAccess;
    return getPromise ? getPromise(state, access) : plain.push(action);
  };
  await dispatch(
    changeCreditCard('add', {
      lookupType: 'CREDIT_CARD',
      cardType: 'VISA',
      ccNumber: '4111111111111111',
      phone: { isoCode: 'MX', phoneNumber: '5512345678', type: 'mobile' },
    }),
  );
  const [storefront, card, token] = add.mock.lastCall!;
  expect([storefront, token]).toEqual(['mx', 'token']);
  expect(card).toMatchObject({
    ccNumber: '4111111111111111',
    phone: { country: 'MX', number: '5512345678', type: 'mobile' },
  });
  expect(plain).toEqual([
    TrackingActions.trackEventProfileAddCard({
      successfulAction: 'Add Credit Card',
      cardName: 'VISA',
    }),
  ]);
});

import { UserProfileUIModel } from '#/models/profile/UserProfileUIModel';
import { rootReducer, type RootState } from '#/reducers/rootReducer';
import { createInitialState } from '#/store/createInitialState';

import { getBankCards, getBookingCards, getCreditCards } from './paymentCards';

const createStateWithFavorite = (favoriteCreditCardID: string): RootState => {
  const state = createInitialState(rootReducer);
  const userProfile = new UserProfileUIModel({
    personalCreditCards: [{ id: 1 }, { id: 2 }, { id: 3 }],
    uatpCreditCards: [{ id: 9 }],
  });
  const profileData = { ...state.profile.profileData, userToken: 'token', userProfile };
  return { ...state, profile: { ...state.profile, favoriteCreditCardID, profileData } };
};

test('check-in and booking offer the favorite card first, and gift cards last', () => {
  const state = createStateWithFavorite('2');
  expect(getBankCards(state).map(({ id }) => id)).toEqual([2, 1, 3]);
  expect(getCreditCards(state).map(({ id }) => id)).toEqual([2, 1, 3, 9]);
  expect(getBookingCards(createStateWithFavorite('3'), '2').map(({ id }) => id)).toEqual([
    2, 1, 3, 9,
  ]);
});

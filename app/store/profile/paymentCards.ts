import { createSelector } from 'reselect';

import { isCardExpired, isCreditCard } from '#/models/profile/cardHelpers';
import type { SavedCard, UserProfileCreditCardUIModel } from '#/models/profile/savedCards';
import type { RootState } from '#/store/asyncActions';
import { getMember } from '#/store/sessionSelectors';

type Favorite = RootState['profile']['favoriteCreditCardID'];

const sortExpiredLast = <Card extends SavedCard>(cards: readonly Card[]): Card[] => {
  const isExpired = ({ expiryDate }: Card) => isCardExpired(expiryDate);
  return [...cards.filter((card) => !isExpired(card)), ...cards.filter(isExpired)];
};

export const getBankCards = createSelector(
  [
    getMember,
    ({ profile }: RootState, favorite: Favorite = profile.favoriteCreditCardID) => favorite,
  ],
  (member, favorite): readonly UserProfileCreditCardUIModel[] => {
    const cards = member?.personalCreditCards.items ?? [];
    const isFavorite = ({ id }: SavedCard) => String(id) === String(favorite);
    return sortExpiredLast([
      ...cards.filter(isFavorite),
      ...cards.filter((card) => !isFavorite(card)),
    ]);
  },
);

export const getCreditCards = createSelector(
  [getBankCards, getMember],
  (cards, member): SavedCard[] =>
    sortExpiredLast([...cards, ...(member?.uatpCreditCards.items ?? [])]),
);

const NONE: readonly SavedCard[] = [];

export const getBookingCards = createSelector(
  [getCreditCards, ({ booking }: RootState) => booking.bookingCachedCards ?? NONE],
  (saved, cached): SavedCard[] => {
    const isSameCard = (a: SavedCard) => (b: SavedCard) =>
      a.id === b.id && isCreditCard(a) === isCreditCard(b);
    return [
      ...saved.map((card) => cached.find(isSameCard(card)) ?? card),
      ...cached.filter(({ id }) => id === 0),
    ];
  },
);

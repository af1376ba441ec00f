import { createSelector } from 'reselect';

import { isCardExpired, isCreditCard } from '#/models/profile/cardHelpers';
import type { SavedCard, UserProfileCreditCardUIModel } from '#/models/profile/savedCards';
import type { RootState } from '#/store/asyncActions';

import { getMember } from './sessionSelectors';

type Favorite = RootState['profile']['favoriteCreditCardID'];

const expiredLast = <Card extends SavedCard>(cards: readonly Card[]): Card[] => {
  const isOver = ({ expiryDate }: Card) => isCardExpired(expiryDate);
  return [...cards.filter((card) => !isOver(card)), ...cards.filter(isOver)];
};

/** The member's bank cards, the favourite first: that of now, unless another one is given. */
export const getBankCards = createSelector(
  [
    getMember,
    ({ profile }: RootState, favorite: Favorite = profile.favoriteCreditCardID) => favorite,
  ],
  (member, favorite): readonly UserProfileCreditCardUIModel[] => {
    const cards = member?.personalCreditCards.items ?? [];
    const isFavorite = ({ id }: SavedCard) => String(id) === String(favorite);
    return expiredLast([...cards.filter(isFavorite), ...cards.filter((card) => !isFavorite(card))]);
  },
);

/** The member's cards: the favourite first, then gift cards, and last what has expired. */
export const getCreditCards = createSelector(
  [getBankCards, getMember],
  (cards, member): SavedCard[] => expiredLast([...cards, ...(member?.uatpCreditCards.items ?? [])]),
);

const NONE: readonly SavedCard[] = [];

/** The cards that can pay the new booking: the member's, as corrected for it, and those typed for it. */
export const getBookingCards = createSelector(
  [getCreditCards, ({ booking }: RootState) => booking.bookingCachedCards ?? NONE],
  (saved, cached): SavedCard[] => {
    const isSame = (one: SavedCard) => (other: SavedCard) =>
      one.id === other.id && isCreditCard(one) === isCreditCard(other);
    return [
      ...saved.map((card) => cached.find(isSame(card)) ?? card),
      ...cached.filter(({ id }) => id === 0),
    ];
  },
);

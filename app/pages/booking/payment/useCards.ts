import { useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';

import { updateBookingFlowCachedCards } from '#/store/booking/bookingFlowActions';
import { toMaskedCard, type UnmaskedCard } from '#/store/payment/unmaskedCards';
import type { SavedCard, UserProfileCreditCardUIModel } from '#/models/profile/savedCards';
import type { AppDispatch, RootState } from '#/store/asyncActions';
import { getBookingCards } from '#/store/profile/paymentCards';

export type EnteredCard =
  UnmaskedCard | { kind: 'corrected-card'; card: UserProfileCreditCardUIModel };

const NO_CARDS: readonly SavedCard[] = [];

export const useCards = () => {
  const dispatch = useDispatch<AppDispatch>();
  // The favorite comes first. If the user selects another favorite, the order changes only on the
  // next visit, so that the visible card stays in place.
  const [favorite] = useState(
    useSelector(({ profile }: RootState) => profile.favoriteCreditCardID),
  );
  const cards = useSelector((state: RootState) => getBookingCards(state, favorite));
  const cached = useSelector(({ booking }: RootState) => booking.bookingCachedCards ?? NO_CARDS);

  /** Returns the card as the list shows it, with a masked number. */
  const addEnteredCard = (entered: EnteredCard, replacedCard?: SavedCard): SavedCard => {
    const maskedCard =
      entered.kind === 'corrected-card' ? entered.card : toMaskedCard(entered, replacedCard?.id);
    const index = replacedCard ? cached.indexOf(replacedCard) : -1;
    dispatch(updateBookingFlowCachedCards(index < 0 ? cached.length : index, maskedCard));
    return maskedCard;
  };
  return { cards, addEnteredCard };
};

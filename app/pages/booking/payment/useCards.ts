import { useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';

import { toMaskedCard, type UnmaskedCard } from '#/store/payment/unmaskedCards';
import type { SavedCard, UserProfileCreditCardUIModel } from '#/models/profile/savedCards';
import type { AppDispatch, RootState } from '#/store/asyncActions';
import {
  saveCardToProfileAfterSucessPayment,
  updateBookingFlowCachedCards,
} from '#/store/bookingFlowActions';
import { getBookingCards } from '#/store/paymentCards';

/** What the card page hands back: a card that was typed, or one of the member's with other details. */
export type EnteredCard =
  UnmaskedCard | { kind: 'corrected-card'; card: UserProfileCreditCardUIModel };

const NONE: readonly SavedCard[] = [];

/** The cards that can pay, and what changes them for this booking. */
export const useCards = () => {
  const dispatch = useDispatch<AppDispatch>();
  // The card in view stays there when it becomes the favorite, which comes first the next time.
  const [favorite] = useState(
    useSelector(({ profile }: RootState) => profile.favoriteCreditCardID),
  );
  const cards = useSelector((state: RootState) => getBookingCards(state, favorite));
  const cached = useSelector(({ booking }: RootState) => booking.bookingCachedCards ?? NONE);

  /** Takes a card in, in place of `former` where that is given. Answers how it stands among the others. */
  const enter = (entered: EnteredCard, former?: SavedCard): SavedCard => {
    const drawn =
      entered.kind === 'corrected-card' ? entered.card : toMaskedCard(entered, former?.id);
    const place = former ? cached.indexOf(former) : -1;
    dispatch(updateBookingFlowCachedCards(place < 0 ? cached.length : place, drawn));
    if (entered.kind === 'new-card' && entered.shouldSaveCard) {
      dispatch(saveCardToProfileAfterSucessPayment(drawn));
    }
    return drawn;
  };
  return { cards, enter };
};

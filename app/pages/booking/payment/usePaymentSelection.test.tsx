import { act, renderHook } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';

import { createTestStore } from '#/components/page/pageTestUtils';
import { UserProfileCreditCardUIModel } from '#/models/profile/savedCards';
import { SINGLE_PAYMENT } from '#/models/booking/financing';
import { makeState } from '#/reducers/stateFixtures';
import { sessionEnded } from '#/store/api/profileActions';
import { updateBookingFlowCachedCards } from '#/store/bookingFlowActions';
import { toMaskedCard, type UnmaskedCard } from '#/store/payment/unmaskedCards';

import { usePaymentSelection } from './usePaymentSelection';

const renderChoice = (store: ReturnType<typeof createTestStore>) =>
  renderHook(usePaymentSelection, {
    wrapper: ({ children }: { children: ReactNode }) => (
      <Provider store={store}>{children}</Provider>
    ),
  });

test('whoever comes back to the payment does not begin with the card that was declined', () => {
  const store = createTestStore(makeState());
  for (const [place, ccNumber] of ['4000000000000002', '4111111111111111'].entries()) {
    const card = { cardType: 'VISA', ccNumber, expiryDate: '09/35', cvc: '123' };
    const typed = { kind: 'new-card', card } as UnmaskedCard;
    store.dispatch(updateBookingFlowCachedCards(place, toMaskedCard(typed)));
  }
  const { result } = renderChoice(store);
  expect(result.current.entry).toMatchObject({ card: { ccNumber: '4111111111111111' } });
  // The bank has refused this one too: its code has to be typed again, whenever that is.
  act(() => result.current.clearSecurityCode());
  expect([result.current.entry, renderChoice(store).result.current.entry]).toEqual([
    undefined,
    undefined,
  ]);
});

test('the code that was typed for a card stays when the card is corrected', () => {
  const store = createTestStore(makeState());
  const visa = new UserProfileCreditCardUIModel({ id: 0, cardType: 'VISA' });
  store.dispatch(updateBookingFlowCachedCards(0, visa));
  const { result } = renderChoice(store);
  act(() => result.current.setCode(visa, '123'));
  const card = new UserProfileCreditCardUIModel({ ...visa, cardHolderName: 'Ana' });
  act(() => result.current.enter({ kind: 'corrected-card', card }, visa));
  expect(result.current.cards).toEqual([card]);
  expect(result.current.entry).toMatchObject({ card, securityCode: '123' });
});

test('a card that has expired comes last, and pays once it has its new date', () => {
  const personalCreditCards = [
    { id: 1, cardType: 'VISA', expiryDate: '2020-09' },
    { id: 2, cardType: 'VISA', expiryDate: '2060-09' },
  ];
  const member = { personalCreditCards };
  const { result } = renderChoice(createTestStore(makeState({ member })));
  expect(result.current.cards).toMatchObject(personalCreditCards.toReversed());
  const old = result.current.cards[1] as UserProfileCreditCardUIModel;
  act(() => result.current.setCardIndex(1));
  act(() => result.current.setCode(old, '123'));
  expect(result.current.entry).toBeUndefined();
  const card = new UserProfileCreditCardUIModel({ ...old, expiryDate: '2060-09' });
  act(() => result.current.enter({ kind: 'corrected-card', card }, old));
  expect(result.current.entry).toMatchObject({ card, securityCode: '123' });
});

test('whoever was signed out after choosing instalments pays a card of another brand at once', () => {
  const store = createTestStore(makeState());
  store.dispatch(
    updateBookingFlowCachedCards(0, new UserProfileCreditCardUIModel({ cardType: 'VISA' })),
  );
  const { result } = renderChoice(store);
  act(() => result.current.setBank('Banco Alameda'));
  act(() => result.current.setInstallments({ numberOfMonths: 9, installmentFee: { total: 190 } }));
  act(() => void store.dispatch(sessionEnded('100200302')));
  const card = {
    cardType: 'MASTER',
    ccNumber: '5555555555554444',
    expiryDate: '09/35',
    cvc: '123',
  };
  act(
    () =>
      void result.current.enter({ kind: 'new-card', card, shouldSaveCard: false } as UnmaskedCard),
  );
  expect(result.current.entry).toMatchObject({
    card,
    bank: undefined,
    installments: SINGLE_PAYMENT,
  });
  expect(store.getState().booking.MSIdetails).toMatchObject({ total: 0 });
});

import { act, renderHook } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';

import { createTestStore } from '#/components/page/pageTestUtils';
import { UserProfileCreditCardUIModel } from '#/models/profile/savedCards';
import { SINGLE_PAYMENT } from '#/models/booking/financing';
import { makeState } from '#/reducers/stateFixtures';
import { updateBookingFlowCachedCards } from '#/store/booking/bookingFlowActions';
import { toMaskedCard, type UnmaskedCard } from '#/store/payment/unmaskedCards';
import { sessionEnded } from '#/store/profile/profileActions';

import { usePaymentSelection } from './usePaymentSelection';

const renderPaymentSelection = (store: ReturnType<typeof createTestStore>) =>
  renderHook(usePaymentSelection, {
    wrapper: ({ children }: { children: ReactNode }) => (
      <Provider store={store}>{children}</Provider>
    ),
  });

test('a user who returns to the payment starts with the card that they entered last, not with the declined one', () => {
  const store = createTestStore(makeState());
  for (const [index, ccNumber] of ['4000000000000002', '4111111111111111'].entries()) {
    const card = { cardType: 'VISA', ccNumber, expiryDate: '09/35', cvc: '123' };
    const enteredCard = { kind: 'new-card', card } as UnmaskedCard;
    store.dispatch(updateBookingFlowCachedCards(index, toMaskedCard(enteredCard)));
  }
  const { result } = renderPaymentSelection(store);
  expect(result.current.entry).toMatchObject({ card: { ccNumber: '4111111111111111' } });
  // The bank has declined this card, too, so its code must be entered again, also after returning.
  act(() => result.current.clearSecurityCode());
  expect([result.current.entry, renderPaymentSelection(store).result.current.entry]).toEqual([
    undefined,
    undefined,
  ]);
});

test('the entered security code is kept when the card is corrected', () => {
  const store = createTestStore(makeState());
  const visa = new UserProfileCreditCardUIModel({ id: 0, cardType: 'VISA' });
  store.dispatch(updateBookingFlowCachedCards(0, visa));
  const { result } = renderPaymentSelection(store);
  act(() => result.current.setCode(visa, '123'));
  const card = new UserProfileCreditCardUIModel({ ...visa, cardHolderName: 'Ana' });
  act(() => result.current.saveEnteredCard({ kind: 'corrected-card', card }, visa));
  expect(result.current.cards).toEqual([card]);
  expect(result.current.entry).toMatchObject({ card, securityCode: '123' });
});

test('an expired card comes last, and can pay once it has a new expiry date', () => {
  const personalCreditCards = [
    { id: 1, cardType: 'VISA', expiryDate: '2020-09' },
    { id: 2, cardType: 'VISA', expiryDate: '2060-09' },
  ];
  const member = { personalCreditCards };
  const { result } = renderPaymentSelection(createTestStore(makeState({ member })));
  expect(result.current.cards).toMatchObject(personalCreditCards.toReversed());
  const expiredCard = result.current.cards[1] as UserProfileCreditCardUIModel;
  act(() => result.current.selectCard(1));
  act(() => result.current.setCode(expiredCard, '123'));
  expect(result.current.entry).toBeUndefined();
  const card = new UserProfileCreditCardUIModel({ ...expiredCard, expiryDate: '2060-09' });
  act(() => result.current.saveEnteredCard({ kind: 'corrected-card', card }, expiredCard));
  expect(result.current.entry).toMatchObject({ card, securityCode: '123' });
});

test('after a sign-out, the installments of one card brand do not apply to a card of another', () => {
  const store = createTestStore(makeState());
  store.dispatch(
    updateBookingFlowCachedCards(0, new UserProfileCreditCardUIModel({ cardType: 'VISA' })),
  );
  const { result } = renderPaymentSelection(store);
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
      void result.current.saveEnteredCard({
        kind: 'new-card',
        card,
        shouldSaveCard: false,
      } as UnmaskedCard),
  );
  expect(result.current.entry).toMatchObject({
    card,
    bank: undefined,
    installments: SINGLE_PAYMENT,
  });
  expect(store.getState().booking.MSIdetails).toMatchObject({ total: 0 });
});

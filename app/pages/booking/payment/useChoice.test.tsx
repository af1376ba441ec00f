import { act, renderHook } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';

import { createTestStore } from '#/components/page/pageForTest';
import { UserProfileCreditCardUIModel } from '#/models/profile/savedCards';
import { makeState } from '#/reducers/stateForTest';
import { updateBookingFlowCachedCards } from '#/store/bookingFlowActions';

import { useChoice } from './useChoice';

test('the code that was typed for a card stays when the card is corrected', () => {
  const store = createTestStore(makeState());
  const visa = new UserProfileCreditCardUIModel({ id: 0, cardType: 'VISA' });
  store.dispatch(updateBookingFlowCachedCards(0, visa));
  const wrapper = ({ children }: { children: ReactNode }) => (
    <Provider store={store}>{children}</Provider>
  );
  const { result } = renderHook(useChoice, { wrapper });
  act(() => result.current.setCode(visa, '123'));
  const card = new UserProfileCreditCardUIModel({ ...visa, cardHolderName: 'Ana' });
  act(() => result.current.enter({ kind: 'corrected-card', card }, visa));
  expect(result.current.cards).toEqual([card]);
  expect(result.current.entry).toMatchObject({ card, securityCode: '123' });
});

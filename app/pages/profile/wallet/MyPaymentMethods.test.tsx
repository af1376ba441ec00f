import { screen } from '@testing-library/react-native';

import { renderPage } from '#/components/page/pageTestUtils';
import TranslateManager from '#/config/TranslateManager';
import { makeState } from '#/reducers/stateFixtures';

import MyPaymentMethods from './MyPaymentMethods';

test('reminds the member to select a favorite only if the wallet has a card that can be one', async () => {
  const giftCards = { uatpCreditCards: [{ id: 9, cardCode: '100122223333' }] };
  const cards = { personalCreditCards: [{ id: 1, cardType: 'VISA', maskedCreditCard: '1111' }] };
  const hints: number[] = [];
  for (const member of [giftCards, { ...giftCards, ...cards }]) {
    const { unmount } = await renderPage(MyPaymentMethods, {}, makeState({ member }));
    const reminder = TranslateManager.get(
      'NATIVE_MY_PAYMENT_METHODS_FAVORITE_REMINDER_NOTIFICATION',
    );
    hints.push(screen.queryAllByText(reminder).length);
    unmount();
  }
  expect(hints).toEqual([0, 1]);
});

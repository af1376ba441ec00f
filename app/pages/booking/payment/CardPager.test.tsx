import { fireEvent, screen } from '@testing-library/react-native';
import { useState } from 'react';

import { renderPage } from '#/components/page/pageTestUtils';
import { toMaskedCard } from '#/store/payment/unmaskedCards';
import { Text } from '#/components/text';
import {
  type SavedCard,
  UserProfileCreditCardUIModel,
  UserProfileGiftCardUIModel,
} from '#/models/profile/savedCards';

import { CardPager } from './CardPager';
import { PaymentCard } from './PaymentCard';
import type { PaymentSelection } from './usePaymentSelection';

const wallet = [
  new UserProfileCreditCardUIModel({ id: 1, cardType: 'VISA' }),
  new UserProfileGiftCardUIModel({ id: 2, cardCode: '1003' }),
];
const giftCard = toMaskedCard({
  kind: 'gift-card',
  cardCode: '1004',
  expiryDate: '1229',
  email: 'ana@example.com',
});

const Row = () => {
  const [cards, setCards] = useState<readonly SavedCard[]>([]);
  const [cardIndex, setCardIndex] = useState(0);
  const choice = {
    cards,
    cardIndex,
    selectCard: setCardIndex,
    getSecurityCode: () => '',
  } as unknown as PaymentSelection;
  return (
    <>
      <Text onPress={() => setCards(wallet)}>sign in</Text>
      <Text onPress={() => setCards([...cards, giftCard])}>add</Text>
      <Text>{`card ${cardIndex + 1} pays`}</Text>
      <CardPager choice={choice} failureCount={0} getFavoriteButtonProps={() => undefined} />
    </>
  );
};

test('signing in selects the first card, and entering a card selects the new one', async () => {
  await renderPage(Row);
  fireEvent.press(screen.getByText('sign in'));
  expect(screen.getByText('card 1 pays')).toBeTruthy();
  fireEvent.press(screen.getByText('add'));
  expect(screen.getByText('card 3 pays')).toBeTruthy();
});

test('a saved card without a brand asks for its security code', async () => {
  const card = new UserProfileCreditCardUIModel({ id: 1 });
  await renderPage(PaymentCard, { card, code: '', failureCount: 0 });
  expect(screen.getByLabelText(/^Security code, Credit or debit/)).toBeTruthy();
});

import { fireEvent, screen } from '@testing-library/react-native';
import { useState } from 'react';

import { openPage } from '#/components/page/pageForTest';
import { keepTypedCard } from '#/store/payment/typedCards';
import { Text } from '#/components/text';
import {
  type SavedCard,
  UserProfileCreditCardUIModel,
  UserProfileGiftCardUIModel,
} from '#/models/profile/savedCards';

import { CardRow } from './CardRow';
import type { Choice } from './useChoice';

const wallet = [
  new UserProfileCreditCardUIModel({ id: 1, cardType: 'VISA' }),
  new UserProfileGiftCardUIModel({ id: 2, cardCode: '1003' }),
];
const typed = keepTypedCard({
  kind: 'gift-card',
  cardCode: '1004',
  expiryDate: '1229',
  email: 'ana@example.com',
});

const Row = () => {
  const [cards, setCards] = useState<readonly SavedCard[]>([]);
  const [place, setPlace] = useState(0);
  const choice = { cards, place, setPlace, codeOf: () => '' } as unknown as Choice;
  return (
    <>
      <Text onPress={() => setCards(wallet)}>sign in</Text>
      <Text onPress={() => setCards([...cards, typed])}>add</Text>
      <Text>{`card ${place + 1} pays`}</Text>
      <CardRow choice={choice} failures={0} favoriteOf={() => undefined} />
    </>
  );
};

test('whoever signs in pays with the first card, and whoever types one with that', async () => {
  await openPage(Row);
  fireEvent.press(screen.getByText('sign in'));
  expect(screen.getByText('card 1 pays')).toBeTruthy();
  fireEvent.press(screen.getByText('add'));
  expect(screen.getByText('card 3 pays')).toBeTruthy();
});

import { fireEvent, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { Text } from 'react-native';

import { renderPage } from '#/components/page/pageTestUtils';
import { UserProfileCreditCardUIModel } from '#/models/profile/savedCards';

import { SavedCards, useSelectedSavedCard } from './SavedCards';

const cardOf = (id: number) =>
  new UserProfileCreditCardUIModel({ id, cardType: 'VISA', maskedCreditCard: `XXXX000${id}` });

interface CardsProps {
  onEntry: (entry: unknown) => void;
}

const Cards = ({ onEntry: onEntryChange }: CardsProps) => {
  const [cards, setCards] = useState(() => [1, 2, 3].map(cardOf));
  const { selectedCard, select } = useSelectedSavedCard(cards);
  return (
    <>
      <SavedCards {...{ cards, selectedCard, onEntryChange }} onSelect={select} failureCount={0} />
      <Text onPress={() => setCards(cards.slice(1))}>Remove the first</Text>
    </>
  );
};

const listChosen = () =>
  screen.getAllByRole('radio').map((row) => row.props.accessibilityState.checked);

test('a selected card that was removed on another device is not replaced by another one, and does not pay', async () => {
  const onEntry = jest.fn();
  await renderPage(Cards, { onEntry });
  const removeFirst = () => fireEvent.press(screen.getByText('Remove the first'));
  expect(listChosen()).toEqual([false, false, false]);
  fireEvent.press(screen.getAllByRole('radio')[1]!);
  expect(listChosen()).toEqual([false, true, false]);
  removeFirst();
  expect(listChosen()).toEqual([true, false]);
  onEntry.mockClear();
  removeFirst();
  expect(listChosen()).toEqual([false]);
  expect(onEntry).toHaveBeenLastCalledWith(undefined);
});

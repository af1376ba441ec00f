import { act, screen } from '@testing-library/react-native';
import { useState } from 'react';

import { openPage } from '#/components/page/pageForTest';
import { UserProfileCreditCardUIModel } from '#/models/profile/savedCards';

import { SavedCards, useChosenCard } from './SavedCards';

const cardOf = (id: number) =>
  new UserProfileCreditCardUIModel({
    id,
    cardType: 'VISA',
    maskedCreditCard: `XXXXXXXXXXXX000${id}`,
  });
const all = [1, 2, 3].map(cardOf);

interface Props {
  cards: typeof all;
  onEntry: (entry: unknown) => void;
}

let choose: (index: number) => void;
const Cards = ({ cards, onEntry }: Props) => {
  const choice = useChosenCard(cards);
  ({ choose } = choice);
  return (
    <SavedCards {...{ cards, onEntry }} chosen={choice.chosen} onChoose={choose} failures={0} />
  );
};

test('a card that is removed elsewhere takes no other one into its place, and pays nothing', async () => {
  const onEntry = jest.fn();
  let show = (_cards: typeof all) => {};
  const Changing = () => {
    const [cards, setCards] = useState(all);
    show = setCards;
    return <Cards {...{ cards, onEntry }} />;
  };
  await openPage(Changing);
  const getChosen = () =>
    screen
      .getAllByRole('radio')
      .map((row) => row.props.accessibilityState?.checked ?? row.props['aria-checked']);
  act(() => choose(1));
  expect(getChosen()).toEqual([false, true, false]);
  act(() => show(all.slice(1)));
  expect(getChosen()).toEqual([true, false]);
  onEntry.mockClear();
  act(() => show(all.slice(2)));
  expect(getChosen()).toEqual([false]);
  expect(onEntry).toHaveBeenLastCalledWith(undefined);
});

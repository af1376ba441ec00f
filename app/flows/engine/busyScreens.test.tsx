import { act, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';

import { Navigation, NavigationRoot } from '#/platform/navigation';

import { startBusyTask, useIsBusy } from './busyScreens';

const drawn = jest.fn();

const StepBelow = () => {
  const isBusy = useIsBusy('cart');
  drawn();
  return <Text>{isBusy ? 'waits' : 'is free'}</Text>;
};

test('a step under the one that saves their cart is not drawn for it, and waits for who comes back', async () => {
  Navigation.registerScreen('below', { component: StepBelow });
  Navigation.registerScreen('above', { component: () => null });
  const below = { component: { name: 'below', id: 'below' } };
  await Navigation.setRoot({ root: { stack: { children: [below] } } });
  render(<NavigationRoot />);
  await act(
    async () => void Navigation.push('below', { component: { name: 'above', id: 'above' } }),
  );
  drawn.mockClear();
  let endWork = () => {};
  act(() => {
    endWork = startBusyTask('cart');
  });
  expect(drawn).not.toHaveBeenCalled();

  await act(async () => void Navigation.pop('above'));
  expect(screen.getByText('waits')).toBeOnTheScreen();
  act(endWork);
  expect(screen.getByText('is free')).toBeOnTheScreen();
});

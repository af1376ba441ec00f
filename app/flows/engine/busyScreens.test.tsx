import { act, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';

import { Navigation, NavigationRoot } from '#/platform/navigation';

import { startBusyTask, useIsBusy } from './busyScreens';

const onRender = jest.fn();

const CoveredStep = () => {
  const isBusy = useIsBusy('cart');
  onRender();
  return <Text>{isBusy ? 'busy' : 'idle'}</Text>;
};

test('a covered step does not render while its cart is saved, and shows that it is busy once it is visible', async () => {
  Navigation.registerScreen('below', { component: CoveredStep });
  Navigation.registerScreen('above', { component: () => null });
  const below = { component: { name: 'below', id: 'below' } };
  await Navigation.setRoot({ root: { stack: { children: [below] } } });
  render(<NavigationRoot />);
  await act(
    async () => void Navigation.push('below', { component: { name: 'above', id: 'above' } }),
  );
  onRender.mockClear();
  let endTask = () => {};
  act(() => {
    endTask = startBusyTask('cart');
  });
  expect(onRender).not.toHaveBeenCalled();

  await act(async () => void Navigation.pop('above'));
  expect(screen.getByText('busy')).toBeOnTheScreen();
  act(endTask);
  expect(screen.getByText('idle')).toBeOnTheScreen();
});

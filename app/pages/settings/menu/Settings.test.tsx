import { act, fireEvent, render, screen } from '@testing-library/react-native';

import { NavigationService } from '#/config/NavigationService';

import Settings from './Settings';

const push = jest.spyOn(NavigationService, 'push').mockResolvedValue('');

test('a guest has travel details here, a member in the profile', async () => {
  const dispatch = jest.fn();
  const props = { componentId: 'settings', dispatch };
  const view = render(<Settings {...props} isUserLogin={false} />);
  await act(async () => {});
  const rows = screen.getAllByRole('button').length;

  fireEvent.press(screen.getAllByRole('button')[1]!);
  expect(dispatch).toHaveBeenCalledWith({
    type: 'SETTINGS_ENTER_OPTION',
    payload: 'SETTINGS_PASSENGER_DETAILS',
  });
  expect(push.mock.lastCall![1].screen).toBe('SETTINGS_PASSENGER_DETAILS');

  view.rerender(<Settings {...props} isUserLogin />);
  expect(screen.getAllByRole('button')).toHaveLength(rows - 1);
});

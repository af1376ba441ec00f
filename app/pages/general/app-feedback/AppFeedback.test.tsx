import { fireEvent, screen } from '@testing-library/react-native';

import { renderPage } from '#/components/page/pageTestUtils';
import { NavigationService } from '#/config/NavigationService';

import AppFeedback from './AppFeedback';

test('asks for a comment only after a low rating', async () => {
  const close = jest.spyOn(NavigationService, 'dismissModal').mockResolvedValue(undefined);
  await renderPage(AppFeedback);

  fireEvent.press(screen.getByLabelText('4 of 5 stars'));
  expect(screen.getByText('Send')).toBeTruthy();
  fireEvent.press(screen.getByLabelText('3 of 5 stars'));
  expect(screen.queryByText('Send')).toBeNull();

  fireEvent.changeText(screen.getByLabelText('What can we do better?'), 'More legroom');
  fireEvent.press(screen.getByText('Send feedback'));
  expect(close).toHaveBeenCalledWith('page');
});

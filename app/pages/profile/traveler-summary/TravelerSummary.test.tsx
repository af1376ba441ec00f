import { fireEvent, screen } from '@testing-library/react-native';

import { renderPage } from '#/components/page/pageTestUtils';
import { NavigationService } from '#/config/NavigationService';
import { showMessage } from '#/config/showMessage';
import { makeState } from '#/reducers/stateFixtures';
import texts from '#/static/texts/en';

import TravelerSummary from './TravelerSummary';

jest.mock('#/config/showMessage', () => ({ showMessage: jest.fn() }));

test('a traveler whose nickname another one has shows what to do, and can be neither edited nor removed', async () => {
  const owner = { nickname: 'Leo', id: 11 };
  const travelers = [owner, { nickname: 'Leo', id: 12 }];
  await renderPage(TravelerSummary, { owner }, makeState({ member: { travelers } }));
  expect(screen.getByText(texts.NATIVE_TRAVELER_NICKNAME_SHARED)).toBeTruthy();
  expect(screen.queryByText(texts.NATIVE_REMOVE_PASSENGER)).toBeNull();
  const showModal = jest.spyOn(NavigationService, 'showModal').mockResolvedValue('');
  fireEvent.press(screen.getAllByText(texts.NATIVE_PRO_APP_TRAVELDOCS_MODAL_EDIT)[0]!);
  expect(showMessage).toHaveBeenCalledWith('', texts.NATIVE_TRAVELER_NICKNAME_SHARED);
  expect(showModal).not.toHaveBeenCalled();
});

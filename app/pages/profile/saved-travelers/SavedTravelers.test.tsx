import { fireEvent, screen } from '@testing-library/react-native';

import { renderPage } from '#/components/page/pageTestUtils';
import { NavigationService } from '#/config/NavigationService';
import { Navigation } from '#/platform/navigation';
import { makeState } from '#/reducers/stateFixtures';
import { getPerson, type PersonOwner } from '#/store/profile/savePerson';

import SavedTravelers from './SavedTravelers';

test('edits the traveler whose card was pressed, even if none has a nickname', async () => {
  jest.spyOn(Navigation, 'preloadScreens').mockResolvedValue(true);
  const showModal = jest.spyOn(NavigationService, 'showModal').mockResolvedValue('');
  const travelers = [
    { id: 11, firstName: 'Leo', lastName: 'Rivera' },
    { id: 12, firstName: 'Mia', lastName: 'Rivera' },
  ];
  const state = makeState({ member: { travelers } });
  await renderPage(SavedTravelers, {}, state);
  fireEvent.press(screen.getByLabelText(/Mia Rivera/));
  const { owner } = showModal.mock.lastCall![0].passProps as { owner: PersonOwner };
  expect(getPerson(state, owner).firstName).toBe('Mia');
});

import { screen } from '@testing-library/react-native';

import { openPage } from '#/components/page/pageForTest';
import { makeState } from '#/reducers/stateForTest';

import MyTrips from '.';

jest.mock('#/components/page/next-screens/useNextScreens');
jest.mock('#/services/pushRegistration', () => ({
  getEngagementPlatformsIds: () => Promise.resolve({}),
}));
jest.mock('#/services/ApiService', () => ({
  ApiService: { retrieveUserProfileMyTrips: () => Promise.reject(new Error('No answer')) },
}));

test("a member's list that has never come is not told to be empty; a guest's is", async () => {
  const guest = await openPage(MyTrips);
  expect(screen.getByText('0 trips')).toBeOnTheScreen();
  guest.unmount();

  await openPage(MyTrips, {}, makeState({ member: {} }));
  expect(await screen.findByText("We couldn't get your trips")).toBeOnTheScreen();
  expect(screen.queryByText('0 trips')).toBeNull();
});

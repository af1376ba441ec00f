import { fireEvent, screen, waitFor } from '@testing-library/react-native';

import { openPage } from '#/components/page/pageForTest';
import { getEngagementPlatformsIds } from '#/services/pushRegistration';

import { NoAlertsNotice } from './NoAlertsNotice';

jest.mock('#/services/pushRegistration');

const open = (token: string) => {
  jest.mocked(getEngagementPlatformsIds).mockResolvedValue({ marketingCloudDeviceToken: token });
  return openPage(NoAlertsNotice);
};

test('tells a device without a push token that no alerts reach it, until it is closed', async () => {
  const { sent } = await open('');
  await waitFor(() =>
    expect(sent).toContainEqual({
      type: 'IMPRESSION_BANNER_REINSTALAR',
      payload: expect.objectContaining({ eventCategory: 'BannerHome' }),
    }),
  );
  fireEvent.press(screen.getByRole('button'));
  expect(screen.toJSON()).toBeNull();
});

test('has nothing to tell where alerts arrive', async () => {
  const { sent } = await open('token');
  expect(screen.toJSON()).toBeNull();
  expect(sent).toEqual([]);
});

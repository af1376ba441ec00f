import { fireEvent, screen, waitFor } from '@testing-library/react-native';

import { renderPage } from '#/components/page/pageTestUtils';
import { getEngagementPlatformsIds } from '#/services/pushRegistration';

import { usePushUnavailableNotice } from './usePushUnavailableNotice';

jest.mock('#/services/pushRegistration');

/** Two pages of Home side by side. */
const Pages = () => {
  const notice = usePushUnavailableNotice();
  return (
    <>
      {notice}
      {notice}
    </>
  );
};

const open = (token: string) => {
  jest.mocked(getEngagementPlatformsIds).mockResolvedValue({ marketingCloudDeviceToken: token });
  return renderPage(Pages);
};

test('tells a device without a push token that no alerts reach it, until it is closed on one page', async () => {
  const { sent } = await open('');
  await waitFor(() =>
    expect(sent).toEqual([
      {
        type: 'IMPRESSION_BANNER_REINSTALAR',
        payload: expect.objectContaining({ eventCategory: 'BannerHome' }),
      },
    ]),
  );
  fireEvent.press(screen.getAllByRole('button')[0]!);
  expect(screen.toJSON()).toBeNull();
});

test('has nothing to tell where alerts arrive', async () => {
  const { sent } = await open('token');
  expect(screen.toJSON()).toBeNull();
  expect(sent).toEqual([]);
});

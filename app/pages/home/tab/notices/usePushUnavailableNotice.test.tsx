import { fireEvent, screen, waitFor } from '@testing-library/react-native';

import { renderPage } from '#/components/page/pageTestUtils';
import { getEngagementPlatformsIds } from '#/services/pushRegistration';

import { usePushUnavailableNotice } from './usePushUnavailableNotice';

jest.mock('#/services/pushRegistration');

const Pages = () => {
  const notice = usePushUnavailableNotice();
  return (
    <>
      {notice}
      {notice}
    </>
  );
};

const open = (token: string, hasFailed = false) => {
  jest
    .mocked(getEngagementPlatformsIds)
    .mockResolvedValue({ marketingCloudDeviceToken: token, hasFailed });
  return renderPage(Pages);
};

test('is shown on a device without a push token until the user closes it on one page', async () => {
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

test.each([
  ['on a device that receives alerts', 'token', false],
  ['while the push service does not respond', '', true],
])('is hidden %s', async (_case, token, hasFailed) => {
  const { sent } = await open(token, hasFailed);
  expect(screen.toJSON()).toBeNull();
  expect(sent).toEqual([]);
});

import { screen } from '@testing-library/react-native';

import { renderPage } from '#/components/page/pageTestUtils';
import { makeLegIn, makeTrip } from '#/models/trips/fixtures';
import { getLegTimeStatusModel } from '#/models/trips/legTimeStatus';

import { LegBoardingInfo } from '.';

test('shows only the seats of checked-in travelers once there are boarding passes', async () => {
  const leg = makeLegIn(20);
  const [segmentCode] = leg.getSegmentCodes();
  const createTraveler = (code: string, checkinStatus: boolean) => ({
    checkinStatus,
    segmentChoices: [
      { segmentClass: 'SegmentChoice', seatChoiceClass: 'SeatChoice', segmentCode, seat: { code } },
    ],
  });
  const pnr = makeTrip({
    legs: [leg],
    travelers: [createTraveler('4A', true), createTraveler('4B', false)],
  });
  const props = { pnr, leg, times: getLegTimeStatusModel(pnr, leg) };
  const page = await renderPage(LegBoardingInfo, props);
  expect(screen.getByText('4A, 4B')).toBeOnTheScreen();
  page.unmount();
  await renderPage(LegBoardingInfo, { ...props, hasPasses: true });
  expect(screen.getByText('4A')).toBeOnTheScreen();
});

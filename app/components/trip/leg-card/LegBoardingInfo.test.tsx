import { screen } from '@testing-library/react-native';

import { renderPage } from '#/components/page/pageTestUtils';
import { makeLegIn, makeTrip } from '#/models/trips/fixtures';
import { getLegTimeStatusModel } from '#/models/trips/legTimeStatus';

import { LegBoardingInfo } from '.';

test('who has checked in reads no seat of who stays at home', async () => {
  const leg = makeLegIn(20);
  const [segmentCode] = leg.getSegmentCodes();
  const seated = (code: string, checkinStatus: boolean) => ({
    checkinStatus,
    segmentChoices: [
      { segmentClass: 'SegmentChoice', seatChoiceClass: 'SeatChoice', segmentCode, seat: { code } },
    ],
  });
  const pnr = makeTrip({ legs: [leg], travelers: [seated('4A', true), seated('4B', false)] });
  const props = { pnr, leg, times: getLegTimeStatusModel(pnr, leg) };
  const page = await renderPage(LegBoardingInfo, props);
  expect(screen.getByText('4A, 4B')).toBeOnTheScreen();
  page.unmount();
  await renderPage(LegBoardingInfo, { ...props, hasPasses: true });
  expect(screen.getByText('4A')).toBeOnTheScreen();
});

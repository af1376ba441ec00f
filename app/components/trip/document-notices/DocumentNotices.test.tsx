import { screen } from '@testing-library/react-native';

import { renderPage } from '#/components/page/pageTestUtils';
import { makeCart, makeLegIn } from '#/models/trips/fixtures';
import { PNRUIModel } from '#/models/trips/PNRUIModel';
import texts from '#/static/texts/en';

import { DocumentNotices } from './DocumentNotices';

test.each([
  ['requested before the flight leaves, even if it is the second one', 10, 1, 'ON_TIME', true],
  ['not requested after the landing', -8, 1, 'ON_TIME', false],
  ['not requested on the way home', 10, 2, 'ON_TIME', false],
  ['not requested when the flight is canceled', 10, 1, 'CANCELLED', false],
])('documents for the United States are %s', async (...testCase) => {
  const [, hours, legIndex, flightStatus, isRequested] = testCase;
  const legs = [
    makeLegIn(hours - 20, { from: 'GDL', to: 'MEX' }),
    makeLegIn(hours, { from: 'MEX', to: 'JFK', segment: { flightStatus } }),
    makeLegIn(hours + 30, { from: 'JFK', to: 'MEX' }),
  ];
  const ana = { checkinStatus: true, isSelectedToCheckin: true, ssrRemarks: { ssrCodes: [] } };
  const carts = legs.map(({ legCode }, index) =>
    makeCart([ana], { legCode, isContactTracingUSA: index === 1 }),
  );
  const pnr = new PNRUIModel({ pnrCode: 'ABC123', legs, carts });
  await renderPage(DocumentNotices, { pnr, leg: legs[legIndex]! });
  const notice = screen.queryByText(texts.NATIVE_CKN_APP_SSR_ADOC_NO_VERIFIED_DOCS);
  expect(notice !== null).toBe(isRequested);
});

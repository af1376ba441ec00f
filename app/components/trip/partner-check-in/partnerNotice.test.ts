import { AppConfig, URLNames } from '#/config/appConfig';
import { makeLegIn } from '#/models/trips/fixtures';

import { getPartnerNotice } from './partnerNotice';

test("opens the airline's own website for the check-in of its regional flights", () => {
  const leg = makeLegIn(20, {
    checkinStatus: 'CLOSED_NOT_OPERATED_BY_QV',
    segment: { operatingCarrier: 'Q7' },
  });
  const options = { storefront: 'mx', language: 'es', pnrCode: 'ABC123' };
  expect(getPartnerNotice(leg, options)?.link).toBe(AppConfig.getURL(URLNames.BASE_URL));
});

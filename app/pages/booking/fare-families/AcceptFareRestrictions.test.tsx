import { screen } from '@testing-library/react-native';

import { renderPage } from '#/components/page/pageTestUtils';
import { makeLeg } from '#/models/booking/legFixtures';
import { LegFareEstimate } from '#/models/booking/LegFareEstimate';

import AcceptFareRestrictions from './AcceptFareRestrictions';

test('the offer of a better fare opens even if a benefit lacks its title and icon', async () => {
  await renderPage(AcceptFareRestrictions, {
    leg: makeLeg('MEX 07:00 MAD 23:10'),
    legFare: LegFareEstimate.create({ fareType: 'COACH_EC' }),
    upsellFare: LegFareEstimate.create({ fareType: 'COACH_CL' }),
    upsellData: { fareBenefitsFrom: [{}], fareBenefitsTo: [{ description: 'Two bags' }] },
  });
  expect(screen.getByText('Two bags')).toBeTruthy();
});

import { makeLeg } from '#/models/booking/legFixtures';

import { getFareComparison } from './getFareComparison';

const createItem = (title: string) => ({ icon: '', title });
const upsellData = {
  fareTitle: 'one',
  fareBenefitsFromTitle: 'usual',
  fareBenefitsTo: [createItem('usual')],
  fareBenefitsPremiumLightTo: [createItem('light')],
  fareBenefitsAltivaLightFrom: { titleLumaroo: 'light', subtitleLumaroo: '', items: [] },
  fareBenefitsAltivaOneFrom: { titleLumaroo: 'plus' },
  fareBenefitsAltivaOneTo: { titleLumaroo: '', benefitsAltivaOne: [createItem('plus')] },
};
const altivaLight = { isAltivaLight: true };
const altivaOne = { isAltivaOne: true };

test.each([
  ['a basic fare', {}, 'COACH_EC', 'COACH_CL', 'usual', 'usual', 'FLEXIBLE_UPSELL'],
  [
    'the light premium cabin',
    altivaLight,
    'FIRST_FL',
    'FIRST_FF',
    'light',
    'light',
    'FARE_ALTIVA_PURPLE',
  ],
  [
    'a plain fare beside that cabin',
    altivaLight,
    'COACH_EC',
    'COACH_CL',
    'usual',
    'usual',
    'FLEXIBLE_UPSELL',
  ],
  ['the best cabin', altivaOne, 'FIRST_PO', 'FIRST_PF', 'one', 'usual', 'FARE_CONFORT'],
  ['the best fare before it', altivaOne, 'COACH_AF', 'FIRST_FF', 'plus', 'plus', 'FARE_CONFORT'],
])(
  'an offer for %s has its own texts and color',
  (_name, cabin, currentFareType, upsellFareType, title, benefit, header) => {
    const leg = makeLeg('MEX 07:00 MAD 23:10', cabin);
    const comparison = getFareComparison({ leg, currentFareType, upsellFareType, upsellData });
    expect(comparison).toMatchObject({ title, header, fareBenefitsTo: [{ title: benefit }] });
  },
);

test('content without benefits gives empty lists', () => {
  const leg = makeLeg('MEX 07:00 MAD 23:10', altivaLight);
  const offer = { leg, currentFareType: 'FIRST_FL', upsellFareType: 'FIRST_FF', upsellData: {} };
  expect(getFareComparison(offer)).toMatchObject({ fareBenefitsFrom: [], fareBenefitsTo: [] });
});

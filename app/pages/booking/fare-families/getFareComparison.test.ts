import { makeLeg } from '#/models/booking/legFixtures';

import { getFareComparison } from './getFareComparison';

const item = (title: string) => ({ icon: '', title });
const upsellData = {
  fareTitle: 'one',
  fareBenefitsFromTitle: 'usual',
  fareBenefitsTo: [item('usual')],
  fareBenefitsPremiumLightTo: [item('light')],
  fareBenefitsAltivaLightFrom: { titleLumaroo: 'light', subtitleLumaroo: '', items: [] },
  fareBenefitsAltivaOneFrom: { titleLumaroo: 'plus' },
  fareBenefitsAltivaOneTo: { titleLumaroo: '', benefitsAltivaOne: [item('plus')] },
};
const light = { isAltivaLight: true };
const one = { isAltivaOne: true };

test.each([
  ['a basic fare', {}, 'COACH_EC', 'COACH_CL', 'usual', 'usual', 'FLEXIBLE_UPSELL'],
  [
    'the light premium cabin',
    light,
    'FIRST_FL',
    'FIRST_FF',
    'light',
    'light',
    'FARE_ALTIVA_PURPLE',
  ],
  [
    'a plain fare beside that cabin',
    light,
    'COACH_EC',
    'COACH_CL',
    'usual',
    'usual',
    'FLEXIBLE_UPSELL',
  ],
  ['the best cabin', one, 'FIRST_PO', 'FIRST_PF', 'one', 'usual', 'FARE_CONFORT'],
  ['the best fare before it', one, 'COACH_AF', 'FIRST_FF', 'plus', 'plus', 'FARE_CONFORT'],
])(
  'an offer for %s has its own words and colour',
  (_name, cabin, currentFareType, upsellFareType, title, benefit, header) => {
    const leg = makeLeg('MEX 07:00 MAD 23:10', cabin);
    const shown = getFareComparison({ leg, currentFareType, upsellFareType, upsellData });
    expect(shown).toMatchObject({ title, header, fareBenefitsTo: [{ title: benefit }] });
  },
);

test('an incomplete record leaves out what it lacks', () => {
  const leg = makeLeg('MEX 07:00 MAD 23:10', light);
  const offer = { leg, currentFareType: 'FIRST_FL', upsellFareType: 'FIRST_FF', upsellData: {} };
  expect(getFareComparison(offer)).toMatchObject({ fareBenefitsFrom: [], fareBenefitsTo: [] });
});

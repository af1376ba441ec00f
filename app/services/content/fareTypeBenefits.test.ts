import { readFareBenefits } from './fareBenefits';
import { toFareTypeBenefits } from './fareTypeBenefits';

const change = (name: string) => ({
  name,
  description: 'Original',
  icon: 'old',
  isAvailable: 'true',
});
const bag = { name: 'Bag', isAvailable: 'false' };

const fares = [
  { fareID: 'BASICA', jca: 'carry-on', fareBenefits: [bag, bag, bag], iconsMobile: ['a'] },
  {
    fareID: 'CLASICA',
    fareBenefits: [bag, change('Changes allowed')],
    noFlexibilityRestrictions: { benefits: [change('Changes allowed')] },
  },
  {
    fareID: 'ALTIVA',
    fareBenefits: [change('First change cost-free')],
    fareAltivaLight: { benefits: [change('Changes allowed')] },
  },
  { fareID: 'UNHEARD_OF' },
].map(readFareBenefits);

const getChangeRuleNames = (from: string, to: string) => {
  const { COACH_CL, FIRST_FF } = toFareTypeBenefits(fares, { from, to, language: 'en' });
  const lists = [COACH_CL, COACH_CL?.plainConditions, FIRST_FF, FIRST_FF?.altivaLight];
  return lists.map((list) => list?.benefits.at(-1)?.name);
};

it('assigns the benefits to a fare and its flexible variant, and adds one to the basic fare', () => {
  const found = toFareTypeBenefits(fares, { language: 'en' });
  expect(Object.keys(found)).toEqual(['COACH_EC', 'COACH_CL', 'COACH_CF', 'FIRST_FL', 'FIRST_FF']);
  expect(found.COACH_CF).toBe(found.COACH_CL);
  expect(found.COACH_EC?.benefits.map(({ icon }) => icon)).toEqual(['', '', 'carry-on', '']);
  expect(found.COACH_EC?.icons).toEqual(['a', 'carry-on']);
});

it('shows the change rules of the country of departure between Mexico and the USA', () => {
  expect(getChangeRuleNames('México', 'United States')).toEqual(Array(4).fill('Changes allowed'));
  expect(getChangeRuleNames('Estados Unidos', 'Mexico')).toEqual(
    Array(4).fill('First change cost-free'),
  );
  const unchanged = [
    'Changes allowed',
    'Changes allowed',
    'First change cost-free',
    'Changes allowed',
  ];
  expect(getChangeRuleNames('México', 'Mexico')).toEqual(unchanged);
  expect(getChangeRuleNames('Cuba', 'Mexico')).toEqual(unchanged);
});

it("keeps the airline's description of the same rule, which can name the fee", () => {
  const route = { from: 'México', to: 'United States', language: 'en' };
  const { COACH_CL, FIRST_FF } = toFareTypeBenefits(fares, route);
  expect([COACH_CL, FIRST_FF].map((fare) => fare?.benefits.at(-1)?.description)).toEqual([
    'Original',
    'For a fee; no fee with Flex.',
  ]);
});

it('keeps the description of a fare that allows no changes', () => {
  const unavailable = { ...change('Changes allowed'), isAvailable: 'false' };
  const basic = readFareBenefits({ fareID: 'BASICA', fareBenefits: [unavailable] });
  const route = { from: 'Mexico', to: 'United States', language: 'en' };
  const { COACH_EC } = toFareTypeBenefits([basic], route);
  expect(COACH_EC?.benefits[0]).toMatchObject({ isAvailable: false, description: 'Original' });
});

it('converts the tooltip of a benefit to plain text', () => {
  const tooltip = {
    toolTipTitle: 'Carry-on',
    tooltipDescription: '<p>Free&nbsp;bag of&nbsp;10 kg</p>',
  };
  const { benefits } = readFareBenefits({ fareBenefits: [{ tooltip }, { tooltip: {} }] });
  expect(benefits[0]!.tooltip).toMatchObject({ titles: ['Carry-on'], text: 'Free bag of 10 kg' });
  expect(benefits[1]!.tooltip).toBeUndefined();
});

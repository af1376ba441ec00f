import { readFareBenefits } from './fareBenefits';
import { toFareTypeBenefits } from './fareTypeBenefits';

const change = (name: string) => ({ name, description: 'As told', icon: 'old' });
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

const namesOf = (from: string, to: string) => {
  const { COACH_CL, FIRST_FF } = toFareTypeBenefits(fares, { from, to, language: 'en' });
  const told = [COACH_CL, COACH_CL?.plainConditions, FIRST_FF, FIRST_FF?.altivaLight];
  return told.map((of) => of?.benefits.at(-1)?.name);
};

it('files the benefits under a fare and its flexible form, with one more for the basic fare', () => {
  const found = toFareTypeBenefits(fares, { language: 'en' });
  expect(Object.keys(found)).toEqual(['COACH_EC', 'COACH_CL', 'COACH_CF', 'FIRST_FL', 'FIRST_FF']);
  expect(found.COACH_CF).toBe(found.COACH_CL);
  expect(found.COACH_EC?.benefits.map(({ icon }) => icon)).toEqual(['', '', 'carry-on', '']);
  expect(found.COACH_EC?.icons).toEqual(['a', 'carry-on']);
});

it('tells what a change costs between Mexico and the USA by where the trip begins', () => {
  expect(namesOf('México', 'United States')).toEqual(Array(4).fill('Changes allowed'));
  expect(namesOf('Estados Unidos', 'Mexico')).toEqual(Array(4).fill('First change cost-free'));
  const asTold = [
    'Changes allowed',
    'Changes allowed',
    'First change cost-free',
    'Changes allowed',
  ];
  expect(namesOf('México', 'Mexico')).toEqual(asTold);
  expect(namesOf('Cuba', 'Mexico')).toEqual(asTold);
});

it('goes on saying that a fare allows no changes', () => {
  const lacking = { ...change('Changes allowed'), isAvailable: 'false' };
  const basic = readFareBenefits({ fareID: 'BASICA', fareBenefits: [lacking] });
  const route = { from: 'Mexico', to: 'United States', language: 'en' };
  const { COACH_EC } = toFareTypeBenefits([basic], route);
  expect(COACH_EC?.benefits[0]).toMatchObject({ isAvailable: false, description: 'As told' });
});

it('reads what is said about a benefit as plain text', () => {
  const tooltip = {
    toolTipTitle: 'Carry-on',
    tooltipDescription: '<p>Free&nbsp;bag of&nbsp;10 kg</p>',
  };
  const { benefits } = readFareBenefits({ fareBenefits: [{ tooltip }, { tooltip: {} }] });
  expect(benefits[0]!.tooltip).toMatchObject({ titles: ['Carry-on'], text: 'Free bag of 10 kg' });
  expect(benefits[1]!.tooltip).toBeUndefined();
});

import { fireEvent, screen } from '@testing-library/react-native';
import { useState } from 'react';

import { renderPage } from '#/components/page/pageTestUtils';
import { BookingSegmentUIModel } from '#/models/booking/BookingSegmentUIModel';
import { Leg } from '#/models/booking/Leg';
import { LegFareEstimate } from '#/models/booking/LegFareEstimate';
import { readFareBenefits } from '#/services/content/fareBenefits';
import { toFareTypeBenefits } from '#/services/content/fareTypeBenefits';

import { BrandedFareBox } from './BrandedFareBox';
import { getFaresToShow } from './faresToShow';

const createFare = (fareType: string, total: number, seatsRemaining = 4) =>
  LegFareEstimate.create({
    fareType,
    seatsRemaining,
    estimate: { currency: { total, subTotal: total - 100, currencyCode: 'MXN' } },
  });

const createLeg = (fares: LegFareEstimate[], segments: object[] = [{}]) =>
  Leg.create({
    fares: { collection: fares },
    segments: {
      collection: segments.map((data) => BookingSegmentUIModel.create(data)),
      legType: null,
      totalFlightTimeInMinutes: null,
      legCode: null,
      marketType: null,
      regionCode: null,
    },
  });

const basic = createFare('COACH_EC', 1000);
const classic = createFare('COACH_CL', 1200);
const classicFlex = createFare('COACH_CF', 1360);
const altivaOne = createFare('FIRST_PO', 4000);
const altivaFlex = createFare('FIRST_FF', 3900);

it.each([
  [
    'the only premium family sold',
    [basic, classic, classicFlex, altivaOne],
    {},
    [basic, classic, 0, altivaOne],
  ],
  ['the flexible fare of a family that has no other', [altivaFlex], {}, [0, 0, 0, altivaFlex]],
  [
    'flexible fares alone after a flexible one',
    [basic, classic, classicFlex, altivaFlex],
    { isFlexible: true },
    [0, classicFlex, 0, altivaFlex],
  ],
  [
    'no fare without a seat for all',
    [basic, createFare('COACH_QV', 1500, 1)],
    { seats: 2 },
    [basic, 0, 0, 0],
  ],
])('shows %s', (_, fares, criteria, expected) => {
  const shown = getFaresToShow(createLeg(fares), criteria);
  expect(shown.map((entry) => entry.fare ?? 0)).toEqual(expected);
});

const conditions = { title: 'Changes', benefits: [{ name: 'For a fee', isAvailable: 'true' }] };
const fareTypeBenefits = toFareTypeBenefits(
  [
    readFareBenefits({
      fareID: 'CLASICA',
      fareBenefits: [{ name: 'One bag', isAvailable: 'true' }],
      noFlexibilityRestrictions: conditions,
      flexibilityRestrictions: { ...conditions, title: 'Free changes' },
    }),
  ],
  { language: 'en' },
);

it('opens the selected fare, and passes on the same fare objects that the leg has', async () => {
  const leg = createLeg([basic, classic, classicFlex]);
  const onContinue = jest.fn();
  const onSelect = jest.fn();
  const Fares = () => {
    const [selected, setSelected] = useState<LegFareEstimate | null>(null);
    return (
      <BrandedFareBox
        {...{ leg, fareTypeBenefits }}
        showTUAPrice={false}
        selectedLegFare={selected}
        selectFare={(fare) => {
          onSelect(fare);
          setSelected(fare);
        }}
        continueWithSelectedFare={onContinue}
      />
    );
  };
  await renderPage(Fares);
  expect(screen.getByRole('button', { name: /QV Plus/ })).toBeDisabled();
  expect(screen.queryByText('One bag')).toBeNull();

  const press = (name: RegExp | string) => fireEvent.press(screen.getByRole('button', { name }));
  press(/^Classic/);
  expect(onSelect.mock.lastCall[0]).toBe(classic);
  screen.getByText('One bag');

  press(/^Choose Classic · \$1,100\sMXN/);
  expect(onContinue).toHaveBeenLastCalledWith(leg, classic);
  press(/Choose Classic Flex · \+\$160\sMXN/);
  expect(onContinue.mock.lastCall[1]).toBe(classicFlex);

  fireEvent.press(screen.getByRole('link', { name: 'Details: Classic Flex' }));
  screen.getByText('Free changes');

  fireEvent.press(screen.getByText('Classic'));
  expect(onSelect).toHaveBeenLastCalledWith(null);
});

it('opens the card of a flexible fare that was selected before', async () => {
  const leg = createLeg([basic, classic, classicFlex]);
  const onSelect = jest.fn();
  await renderPage(() => (
    <BrandedFareBox
      {...{ leg, fareTypeBenefits }}
      showTUAPrice={false}
      selectedLegFare={classicFlex}
      selectFare={onSelect}
      continueWithSelectedFare={jest.fn()}
    />
  ));
  screen.getByText('One bag');
  fireEvent.press(screen.getByText('Classic'));
  expect(onSelect.mock.lastCall[0]).toBeNull();
});

import { screen } from '@testing-library/react-native';

import { renderPage } from '#/components/page/pageTestUtils';
import checkinBaggageFlow from '#/flows/checkinBaggageFlow';
import checkinFlow from '#/flows/checkinFlow';
import type { Flow } from '#/flows/engine/Flow';
import { makeLegIn, makeTrip } from '#/models/trips/fixtures';
import { makeState } from '#/reducers/stateFixtures';
import say from '#/static/texts/en';

import PaymentConfirmation from './PaymentConfirmation';

const leg = makeLegIn(10, { from: 'MEX', to: 'JFK' });
const pnrCode = 'ABC123';
const airports = [
  { code: 'MEX', city: 'Mexico City' },
  { code: 'JFK', city: 'New York' },
];

test.each<[string, Flow, string, boolean]>([
  [
    'is shown after its check-in, and deleted when the confirmation closes',
    checkinFlow,
    `${pnrCode}/${leg.legCode}`,
    true,
  ],
  ['is kept while the traveler checks in for another flight', checkinFlow, 'XYZ789/JFK_MEX', false],
  ['is kept while the traveler buys a bag', checkinBaggageFlow, `${pnrCode}/${leg.legCode}`, false],
])('a health declaration %s', async (_name, flowObject, flight, isShown) => {
  const attestation = {
    declarations: [
      { isSignatoryPassenger: true, passengerName: 'Ana', declarationType: 'WITH_NEGATIVE_TEST' },
    ],
    flightData: {},
    answers: { flight, declared: {}, isSent: true },
  };
  const trips = [makeTrip({ pnrCode, legs: [leg] })];
  const { store, unmount } = await renderPage(
    PaymentConfirmation,
    { flowObject, pnrCode, legCode: leg.legCode },
    { ...makeState({ trips, airports }), attestation },
  );
  const link = screen.queryByText(say.NATIVE_ATTESTATION_PASSENGER_DECLARATION_EXPORT_TITLE);
  expect(link !== null).toBe(isShown);
  unmount();
  expect(store.getState().attestation.answers === undefined).toBe(isShown);
});

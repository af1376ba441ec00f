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

test.each<[string, Flow, string, boolean]>([
  [
    'shows its codes once they have checked in, and ends with that',
    checkinFlow,
    `${pnrCode}/${leg.legCode}`,
    true,
  ],
  ['waits while they check in for another flight', checkinFlow, 'XYZ789/JFK_MEX', false],
  ['waits while they buy a bag', checkinBaggageFlow, `${pnrCode}/${leg.legCode}`, false],
])('the declaration of a traveler %s', async (_name, flowObject, flight, isShown) => {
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
    { ...makeState({ trips } as never), attestation },
  );
  const link = screen.queryByText(say.NATIVE_ATTESTATION_PASSENGER_DECLARATION_EXPORT_TITLE);
  expect(link !== null).toBe(isShown);
  unmount();
  expect(store.getState().attestation.answers === undefined).toBe(isShown);
});

import { screen } from '@testing-library/react-native';

import { renderPage } from '#/components/page/pageTestUtils';
import { makeLeg, makeLegIn, makeTrip } from '#/models/trips/fixtures';
import { hasLanded } from '#/models/trips/legProgress';
import { setClock } from '#/platform/clock';
import { makeState } from '#/reducers/stateFixtures';
import say from '#/static/texts/en';

import { CheckInNotice } from './CheckInNotice';

const ana = { firstName: 'Ana', lastName: 'Rivera' };
const luis = { firstName: 'Luis', lastName: 'Rivera' };
const withWheelchair = { ...ana, specialServiceAvailable: true };
const withPet = { ...luis, ssrRemarks: { ssrCodes: ['PETC'] } };
const lacksVisa = { timaticInfo: { status: 'CONDITIONAL' } };

test.each<[string, object[], object, string[]]>([
  ['needs a wheelchair', [withWheelchair], {}, ['Be at the counter by 08:00.']],
  [
    'needs a wheelchair, and is checked in, but not the companion with a pet',
    [{ ...withWheelchair, checkinStatus: true }, withPet],
    {},
    ['Luis Rivera', 'Check in at the counter by 08:00.', 'Be at the counter by 08:00.'],
  ],
  [
    'needs a wheelchair on a flight that is being confirmed',
    [withWheelchair],
    { checkinStatus: 'HELD' },
    ['Be at the counter by 08:00.'],
  ],
  [
    'can only check in at the counter',
    [{ ...ana, ssrRemarks: { ssrCodes: ['WCHR'] } }, withPet],
    {},
    ['Check in at the counter by 08:00.', 'Ana · Wheelchair', 'Luis · Pet in the cabin'],
  ],
])('a traveler who %s reads when to be at the counter', async (_case, travelers, leg, texts) => {
  setClock('2026-12-24T12:00:00Z');
  const pnr = makeTrip({ legs: [makeLegIn(5, leg)], travelers });
  await renderPage(CheckInNotice, { pnr, leg: pnr.getAllLegs()[0]! }, makeState({ trips: [pnr] }));
  for (const text of texts) expect(screen.getByText(text)).toBeOnTheScreen();
  expect(screen.queryAllByText(/at the counter by/)).toHaveLength(
    texts.filter((text) => text.includes('by')).length,
  );
});

test('checked-in travelers without a pass read who lacks documents, and companions are left out', async () => {
  setClock('2026-12-24T12:00:00Z');
  const travelers = [
    { ...ana, ...lacksVisa, checkinStatus: true },
    { ...luis, ...lacksVisa },
  ];
  const pnr = makeTrip({ travelers, tsaRequired: true });
  await renderPage(CheckInNotice, { pnr, leg: pnr.getAllLegs()[0]! }, makeState({ trips: [pnr] }));
  expect(screen.getByText('Get your boarding pass at the counter by 08:00.')).toBeOnTheScreen();
  expect(screen.getByText('Travel documents are missing: Ana Rivera.')).toBeOnTheScreen();
});

test('a traveler who needs a wheelchair still reads at the connection that we take them to the plane', async () => {
  setClock('2026-12-24T17:00:00Z');
  const times = {
    departureDateTime: '2026-12-24T13:00:00',
    arrivalDateTime: '2026-12-24T14:00:00',
  };
  const leg = makeLeg({}, [{ layoverToNextSegmentsInMinutes: 180 }, times]);
  const pnr = makeTrip({ legs: [leg], travelers: [{ ...withWheelchair, checkinStatus: true }] });
  await renderPage(CheckInNotice, { pnr, leg: pnr.getAllLegs()[0]! }, makeState({ trips: [pnr] }));
  expect(screen.getByText(say.NATIVE_CKN_APP_SSWHEELCHAIR_IMPORTANTININFO)).toBeOnTheScreen();
  expect(screen.queryByText(/at the counter/)).toBeNull();
});

test.each<[string, number, object, string[]]>([
  ['is about to leave', 0.2, {}, [say.NATIVE_AIRPORT_CHECK_IN_LATE]],
  ['has left', -1, {}, [say.NATIVE_AIRPORT_CHECK_IN_MISSED]],
  [
    'is late',
    -1,
    { estimatedDepartureTime: '2026-12-24T06:10:00' },
    [say.NATIVE_AIRPORT_CHECK_IN_LATE],
  ],
  ['has left with them', -1, { checkinStatus: true }, []],
  ['has landed', -3, {}, [say.NATIVE_TRIP_PREVIOUS_LEG_MISSED]],
  ['has landed with them', -3, { checkinStatus: true }, []],
])(
  'travelers whose outbound flight %s read how to keep their return flight',
  async (_case, hours, data, advice) => {
    setClock('2026-12-24T12:00:00Z');
    const { checkinStatus, ...segment } = data as { checkinStatus?: boolean };
    const outbound = makeLegIn(hours, { checkinStatus: 'CLOSED', ...segment, segment });
    const pnr = makeTrip({
      legs: [outbound, makeLegIn(72)],
      travelers: [{ ...ana, checkinStatus }],
    });
    const next = pnr.getAllLegs().find((leg) => !hasLanded(leg));
    await renderPage(CheckInNotice, { pnr, leg: next! }, makeState({ trips: [pnr] }));
    for (const text of advice) expect(screen.getByText(text)).toBeOnTheScreen();
    expect(screen.queryAllByText(/^Call/)).toHaveLength(advice.length);
  },
);

import { render } from '@testing-library/react-native';
import { AccessibilityInfo } from 'react-native';
import { Provider } from 'react-redux';

import { renderPage } from '#/components/page/pageTestUtils';
import { makeLegIn, makeTrip } from '#/models/trips/fixtures';
import { getLegTimeStatusModel } from '#/models/trips/legTimeStatus';
import { setClock } from '#/platform/clock';

import { FlightAnnouncement } from './FlightAnnouncement';

beforeEach(() => setClock('2026-12-22T12:00:00Z'));
afterAll(() => setClock());

test('a screen reader announces a new gate, and the start of boarding', async () => {
  const announce = jest
    .spyOn(AccessibilityInfo, 'announceForAccessibilityWithOptions')
    .mockImplementation();
  const getProps = (boardingGate: string, hoursToDeparture: number) => {
    const leg = makeLegIn(hoursToDeparture, { segment: { boardingGate } });
    return { leg, times: getLegTimeStatusModel(makeTrip({ legs: [leg] }), leg) };
  };
  const { store } = await renderPage(FlightAnnouncement, getProps('7', 1));
  const show = (boardingGate: string, hoursToDeparture: number) => (
    <Provider store={store}>
      <FlightAnnouncement {...getProps(boardingGate, hoursToDeparture)} />
    </Provider>
  );
  const { rerender } = render(show('7', 1));
  rerender(show('9', 1));
  setClock('2026-12-22T12:45:00Z');
  rerender(show('9', 0.25));
  expect(announce.mock.calls.map(([message]) => message)).toEqual([
    'MEX → GDL. On time. Boards at 06:30. Departs 07:00. Gate 9',
    'MEX → GDL. Boarding. Boards at 06:30. Departs 07:00. Gate 9',
  ]);
});

import { fireEvent, render, screen } from '@testing-library/react-native';

import type { SeatUIModel } from '#/models/cart/seatmaps';

import { buildCabin } from './cabin';
import { makeSeatmap } from './cabinFixtures';
import { canShowSeatmap, SeatMap } from './SeatMap';
import type { SeatState } from './seatRules';

test('on iOS and Android, each unoccupied seat has a label, and only a free one can be pressed', () => {
  const seatmap = makeSeatmap({
    aircraftType: '738',
    sections: { COACH: { 12: 'ABC' } },
    getSeat: (code) => ({ choice: { code, seatCharacteristics: [code === '12A' ? 'W' : 'M'] } }),
  });
  const states: Record<string, SeatState> = {
    '12A': { look: 'available', price: { total: 340, currencyCode: 'MXN' } },
    '12B': { look: 'restricted' },
    '12C': { look: 'occupied' },
  };
  const onPress = jest.fn();
  render(
    <SeatMap
      seatmap={seatmap}
      getSeatState={({ code }: SeatUIModel) => states[code]!}
      onPress={onPress}
      flightNumber="QV100"
      restrictionReason="Not with a baby"
    />,
  );
  fireEvent.press(screen.getByLabelText(/^12B, .*, Not with a baby$/));
  expect(onPress).not.toHaveBeenCalled();
  fireEvent.press(screen.getByLabelText(/^12A, .*\$340 MXN$/));
  expect(onPress).toHaveBeenCalledWith(expect.objectContaining({ sectionCode: 'COACH' }));
  expect(screen.queryByLabelText(/^12C/)).toBeNull();
});

test.each([
  { fareFamily: 'BASIC', isShown: true },
  { fareFamily: 'CLASSIC', isShown: true },
  { fareFamily: 'DAZAVI', isShown: false },
  { fareFamily: 'BASIC', rows: {}, isShown: false },
  { fareFamily: 'BASIC', aircraftType: 'AT7', isShown: false },
])(
  'with a low fare, a seat map that the airline calls unavailable is shown if it has seats: %j',
  (flight) => {
    const { fareFamily, rows = { 12: 'ABC' }, aircraftType = '738', isShown } = flight;
    const seatmap = makeSeatmap({ aircraftType, sections: { COACH: rows }, status: 'UNAVAILABLE' });
    const hasCabin = buildCabin(seatmap, 390) !== null;
    expect(canShowSeatmap(seatmap, fareFamily) && hasCabin).toBe(isShown);
  },
);

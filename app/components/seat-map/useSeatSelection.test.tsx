import { act, renderHook } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { legacy_createStore as createStore } from 'redux';

import { BookingTravelerUIModel } from '#/models/booking/BookingTravelerUIModel';
import { rootReducer } from '#/reducers/rootReducer';
import { initSeatmap } from '#/store/cart/seatmapActions';

import { makeSeatmap } from './cabinFixtures';
import { useSeatSelection } from './useSeatSelection';

test.each([true, false])('a pressed seat is tracked, except in a new booking: %s', (isNew) => {
  const store = createStore(rootReducer);
  const dispatch = jest.spyOn(store, 'dispatch');
  const { result } = renderHook(() => useSeatSelection(isNew), {
    wrapper: ({ children }) => <Provider store={store}>{children}</Provider>,
  });
  const [section] = makeSeatmap({
    aircraftType: '738',
    sections: { COACH: { 12: 'A' } },
  }).sections;
  const [row] = section!.rows;
  act(() =>
    result.current.press({ seat: row!.seats[0]!, row: row!, sectionCode: 'COACH', centerX: 0 }),
  );
  expect(dispatch).toHaveBeenCalledWith(expect.objectContaining({ avoidTracking: isNew }));
  expect(result.current.pressed?.code).toBe('12A');
  // On a booked trip a second press closes the panel.
  act(() =>
    result.current.press({ seat: row!.seats[0]!, row: row!, sectionCode: 'COACH', centerX: 0 }),
  );
  expect(result.current.pressed === null).toBe(!isNew);
});

test('in a new booking, the panel of a seat stays open for the next traveler, who can take the seat over', () => {
  const store = createStore(rootReducer);
  const { result } = renderHook(() => useSeatSelection(true), {
    wrapper: ({ children }) => <Provider store={store}>{children}</Provider>,
  });
  const { sections } = makeSeatmap({ aircraftType: '738', sections: { COACH: { 12: 'A' } } });
  const [row] = sections[0]!.rows;
  const press = () =>
    result.current.press({ seat: row!.seats[0]!, row: row!, sectionCode: 'COACH', centerX: 0 });
  const travelerInfo = ['1', '2'].map((id) => BookingTravelerUIModel.create({ id }));
  act(() => {
    store.dispatch(
      initSeatmap({
        isMobileSeatmap: true,
        segmentsToDisplay: ['MEX_MAD'],
        totalSegments: 1,
        totalTravelers: 2,
        travelerInfo,
      }),
    );
  });
  act(press);
  act(() => result.current.save(row!.seats[0]!));
  act(press);
  expect(result.current).toMatchObject({ currentTravelerIndex: 0, isRemoving: true });
  act(() => result.current.select(1));
  expect(result.current).toMatchObject({ isRemoving: false, pressed: { code: '12A' } });
  act(() => result.current.save(row!.seats[0]!));
  expect(result.current.travelerIndexBySeat).toEqual({ '12A': 1 });
});

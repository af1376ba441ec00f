import { act, renderHook } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { legacy_createStore as createStore } from 'redux';

import { rootReducer } from '#/reducers/rootReducer';

import { makeSeatmap } from './cabinForTest';
import { useSeatChoice } from './useSeatChoice';

test.each([true, false])(
  'analytics hear of a pressed seat, but not in a new booking: %s',
  (isNew) => {
    const store = createStore(rootReducer);
    const dispatch = jest.spyOn(store, 'dispatch');
    const { result } = renderHook(() => useSeatChoice(isNew), {
      wrapper: ({ children }) => <Provider store={store}>{children}</Provider>,
    });
    const [section] = makeSeatmap({
      aircraftType: '738',
      sections: { COACH: { 12: 'A' } },
    }).sections;
    const [row] = section!.rows;
    act(() =>
      result.current.press({ seat: row!.seats[0]!, row: row!, sectionCode: 'COACH', x: 0 }),
    );
    expect(dispatch).toHaveBeenCalledWith(expect.objectContaining({ avoidTracking: isNew }));
    expect(result.current.pressed?.code).toBe('12A');
    // On a booked trip a second press closes the panel.
    act(() =>
      result.current.press({ seat: row!.seats[0]!, row: row!, sectionCode: 'COACH', x: 0 }),
    );
    expect(result.current.pressed === null).toBe(!isNew);
  },
);

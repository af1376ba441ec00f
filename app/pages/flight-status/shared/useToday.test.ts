import { act, renderHook } from '@testing-library/react-native';
import { AppState } from 'react-native';

import { useToday } from './useToday';

afterEach(() => jest.useRealTimers());

test('the day changes at midnight, and when the app becomes active on a later day', () => {
  jest.useFakeTimers({ now: new Date('2026-12-31T23:59:30') });
  const listen = jest.spyOn(AppState, 'addEventListener').mockReturnValue({ remove: jest.fn() });
  const { result } = renderHook(useToday);
  expect(result.current).toBe('2026-12-31');
  act(() => jest.advanceTimersByTime(30_000));
  expect(result.current).toBe('2027-01-01');

  jest.setSystemTime(new Date('2027-01-02T07:00:00'));
  act(() => listen.mock.lastCall![1]('active'));
  expect(result.current).toBe('2027-01-02');
});

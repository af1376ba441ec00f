import { act, renderHook } from '@testing-library/react-native';
import { AppState } from 'react-native';

import { setClock } from '#/platform/clock';

import { useToday } from './useToday';

test('an app that wakes up after midnight has the new day', () => {
  const listen = jest.spyOn(AppState, 'addEventListener').mockReturnValue({ remove: jest.fn() });
  setClock('2026-12-31T23:50:00');
  const { result } = renderHook(useToday);
  expect(result.current).toBe('2026-12-31');

  setClock('2027-01-01T07:00:00');
  act(() => listen.mock.lastCall![1]('active'));
  expect(result.current).toBe('2027-01-01');
});

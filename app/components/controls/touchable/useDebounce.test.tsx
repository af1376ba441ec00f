import { act, renderHook } from '@testing-library/react-native';

import { useDebounce } from './useDebounce';

test('a burst of calls opens one screen, with what the first call said', () => {
  const clock = jest.spyOn(performance, 'now').mockReturnValue(1000);
  const open = jest.fn();
  const { result, rerender } = renderHook(() => useDebounce((city: string) => open(city), 50));
  result.current('MEX');
  clock.mockReturnValue(1040);
  act(() => rerender({}));
  result.current('CUN');
  clock.mockReturnValue(1080);
  result.current('MTY');
  expect(open.mock.calls).toEqual([['MEX']]);
  clock.mockReturnValue(1130);
  result.current('GDL');
  expect(open).toHaveBeenLastCalledWith('GDL');
});

import { act, renderHook } from '@testing-library/react-native';

import { setClock } from '#/platform/clock';

import { useCurrentPage } from './useCurrentPage';

const open = (keys: string[], firstKey: string) => {
  const home = renderHook(([now, first]: [string[], string]) => useCurrentPage(now, first), {
    initialProps: [keys, firstKey],
  });
  const goTo = jest.fn();
  home.result.current.pager.current = { goTo, goToAndFocus: goTo };
  return { ...home, goTo };
};

test('who looks at a later trip stays there when others come or go', () => {
  const { result, rerender, goTo } = open(['offers', 'next', 'second'], 'next');
  expect(result.current.index).toBe(1);
  act(() => result.current.onPageChange(2));
  rerender([['offers', 'new', 'next', 'second'], 'new']);
  expect(result.current.index).toBe(3);
  expect(goTo).toHaveBeenLastCalledWith(3, true);
  // What they looked at is over: they come back to the next trip.
  rerender([['offers', 'new', 'next'], 'new']);
  expect(result.current.index).toBe(1);
  expect(goTo).toHaveBeenLastCalledWith(1, true);
});

test('who has gone nowhere finds the next trip as soon as it is known', () => {
  const { result, rerender, goTo } = open(['offers'], 'offers');
  rerender([['offers', 'next'], 'next']);
  expect(result.current.index).toBe(1);
  expect(goTo).toHaveBeenLastCalledWith(1, true);
});

test('who looked at a later trip last night finds the next one in the morning', () => {
  setClock('2027-03-01T22:00:00Z');
  const { result, goTo } = open(['offers', 'out', 'back'], 'out');
  act(() => result.current.onPageChange(2));
  act(() => setClock('2027-03-01T22:30:00Z'));
  expect(result.current.index).toBe(2);
  act(() => setClock('2027-03-02T06:00:00Z'));
  expect(result.current.index).toBe(1);
  expect(goTo).toHaveBeenLastCalledWith(1, false);
  setClock();
});

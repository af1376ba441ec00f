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

test('the page that the user has opened stays current when trips are added or removed', () => {
  const { result, rerender, goTo } = open(['offers', 'next', 'second'], 'next');
  expect(result.current.index).toBe(1);
  act(() => result.current.onPageChange(2));
  rerender([['offers', 'new', 'next', 'second'], 'new']);
  expect(result.current.index).toBe(3);
  expect(goTo).toHaveBeenLastCalledWith(3, { animated: false });
  rerender([['offers', 'new', 'next'], 'new']);
  expect(result.current.index).toBe(1);
  expect(goTo).toHaveBeenLastCalledWith(1, { animated: false });
});

test('Home moves to the next trip once it is loaded, if the user has not opened another page', () => {
  const { result, rerender, goTo } = open(['offers'], 'offers');
  rerender([['offers', 'next'], 'next']);
  expect(result.current.index).toBe(1);
  expect(goTo).toHaveBeenLastCalledWith(1, { animated: false });
});

test('Home returns to the next trip an hour after the user has opened another page', () => {
  setClock('2027-03-01T22:00:00Z');
  const { result, goTo } = open(['offers', 'out', 'back'], 'out');
  act(() => result.current.onPageChange(2));
  act(() => setClock('2027-03-01T22:30:00Z'));
  expect(result.current.index).toBe(2);
  act(() => setClock('2027-03-02T06:00:00Z'));
  expect(result.current.index).toBe(1);
  expect(goTo).toHaveBeenLastCalledWith(1, { animated: true });
  setClock();
});

import { act, renderHook } from '@testing-library/react-native';

import { useShownPage } from './useShownPage';

const open = (keys: string[]) => {
  const home = renderHook((now: string[]) => useShownPage(now), { initialProps: keys });
  const goTo = jest.fn();
  home.result.current.pager.current = { goTo };
  return { ...home, goTo };
};

test('who looks at a later trip stays there when others come or go', () => {
  const { result, rerender, goTo } = open(['first', 'second', 'offers']);
  act(() => result.current.onPage(1));
  rerender(['new', 'first', 'second', 'offers']);
  expect(result.current.index).toBe(2);
  expect(goTo).toHaveBeenLastCalledWith(2, true);
  rerender(['second', 'offers']);
  expect(result.current.index).toBe(0);
  rerender(['next', 'second', 'offers']);
  expect(result.current.index).toBe(0);
});

test('a page that has ended gives way to the next trip', () => {
  const { result, rerender, goTo } = open(['first', 'second']);
  act(() => result.current.onPage(1));
  rerender(['first']);
  expect(result.current.index).toBe(0);
  expect(goTo).toHaveBeenLastCalledWith(0, true);
});

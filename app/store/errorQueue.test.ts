import { Navigation } from '#/platform/navigation';
import { setClock } from '#/platform/clock';
import { errorHandlerReducer } from '#/reducers/errorHandler';
import { loadingViewsReducer } from '#/reducers/loadingViews';

import { addError } from './errorQueue';
import { addLoadingView, updateLoadingView } from './loadingViews';

test('shows reported errors one after the other, and only the first runs its own action', () => {
  const shown = jest.spyOn(Navigation, 'showOverlay').mockResolvedValue('');
  let state = errorHandlerReducer(undefined, { type: '' });
  const report = (errorMessage: string, onClose?: () => void) =>
    addError({ errorMessage, onClose })((action) => {
      state = errorHandlerReducer(state, action);
    });
  const answer = () => {
    const { passProps } = shown.mock.lastCall![0].component;
    const { actions } = passProps as { actions: (() => void)[] };
    actions[0]!();
    return passProps;
  };

  const onClose = jest.fn();
  report('first', onClose);
  expect(report('second', onClose)).toBe(false);
  expect(shown).toHaveBeenCalledTimes(1);
  expect(answer()).toMatchObject({ error: { errorMessage: 'first' }, onPressClose: onClose });
  expect(state.currentError.errorMessage).toBe('second');
  expect(answer()).toMatchObject({ error: { errorMessage: 'second' }, onPressClose: undefined });
  expect(shown).toHaveBeenCalledTimes(2);
  expect(state.currentError.errorMessage).toBe('');

  report('third');
  expect(shown).toHaveBeenCalledTimes(3);
});

test('keeps since when a view has been loading', () => {
  setClock('2026-12-22T10:00:00Z');
  const added = loadingViewsReducer(undefined, addLoadingView('MY_TRIPS', true));
  setClock('2026-12-22T10:00:05Z');
  const { MY_TRIPS } = loadingViewsReducer(added, updateLoadingView('MY_TRIPS', false));
  expect(MY_TRIPS!.updatedAt - MY_TRIPS!.createdAt!).toBe(5000);
  expect(MY_TRIPS!.isLoading).toBe(false);
  setClock();
});

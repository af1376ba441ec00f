import { Navigation } from '#/platform/navigation';
import { errorHandlerReducer } from '#/reducers/errorHandler';

import { addError } from './errorQueue';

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

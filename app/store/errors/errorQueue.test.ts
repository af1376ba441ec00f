import { Navigation } from '#/platform/navigation';
import { errorHandlerReducer } from '#/reducers/errorHandler';

import { addError } from './errorQueue';

test('shows reported errors one after the other, and only the first runs its own action', () => {
  const showOverlay = jest.spyOn(Navigation, 'showOverlay').mockResolvedValue('');
  let state = errorHandlerReducer(undefined, { type: '' });
  const report = (errorMessage: string, onClose?: () => void) =>
    addError({ errorMessage, onClose })((action) => {
      state = errorHandlerReducer(state, action);
    });
  const closeError = () => {
    const { passProps } = showOverlay.mock.lastCall![0].component;
    const { actions } = passProps as { actions: (() => void)[] };
    actions[0]!();
    return passProps;
  };

  const onClose = jest.fn();
  report('first', onClose);
  expect(report('second', onClose)).toBe(false);
  expect(showOverlay).toHaveBeenCalledTimes(1);
  expect(closeError()).toMatchObject({ error: { errorMessage: 'first' }, onPressClose: onClose });
  expect(state.currentError.errorMessage).toBe('second');
  expect(closeError()).toMatchObject({
    error: { errorMessage: 'second' },
    onPressClose: undefined,
  });
  expect(showOverlay).toHaveBeenCalledTimes(2);
  expect(state.currentError.errorMessage).toBe('');

  report('third');
  expect(showOverlay).toHaveBeenCalledTimes(3);
});

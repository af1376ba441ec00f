import { isDoubleTap } from './useSinglePress';

/**
 * Keeps the second tap of a double tap from focusing a field that has just appeared under the
 * finger: the on-screen keyboard would cover the page.
 */
export const preventDoubleTapFocus = (): (() => void) => {
  const preventFocus = (event: MouseEvent): void => {
    const { target, timeStamp: moment, pageX: x, pageY: y } = event;
    const isField = target instanceof Element && target.matches('input, textarea, select');
    if (isField && isDoubleTap({ moment, x, y })) event.preventDefault();
  };
  document.addEventListener('mousedown', preventFocus);
  return () => document.removeEventListener('mousedown', preventFocus);
};

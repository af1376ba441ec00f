import { isDoubleTap } from './useSinglePress';

/** A second tap begins to type in no field that has just come under the finger: the phone's keyboard would cover the page. */
export const preventDoubleTapFocus = (): (() => void) => {
  const guard = (event: MouseEvent): void => {
    const { target, timeStamp: moment, pageX: x, pageY: y } = event;
    const isField = target instanceof Element && target.matches('input, textarea, select');
    if (isField && isDoubleTap({ moment, x, y })) event.preventDefault();
  };
  document.addEventListener('mousedown', guard);
  return () => document.removeEventListener('mousedown', guard);
};

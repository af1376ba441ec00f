/** @jest-environment jsdom */
import { preventDoubleTapFocus } from './preventDoubleTapFocus.web';
import { isSecondTap } from './useSinglePress';

const X = 195;
const Y = 780;

test.each([
  ['a field that has just come under the finger', 'input', 200, Y, false],
  ['a field that was seen before', 'input', 900, Y, true],
  ['a field elsewhere', 'input', 200, 300, true],
  ['a word', 'p', 200, Y, true],
])('after a tap the browser follows the next one on %s', (_where, name, pause, y, isTaken) => {
  const end = preventDoubleTapFocus();
  const place = document.body.appendChild(document.createElement(name));
  const event = new MouseEvent('mousedown', { bubbles: true, cancelable: true });
  const tap = Object.assign(event, { pageX: X, pageY: y });
  isSecondTap({ moment: tap.timeStamp - pause, x: X, y: Y, owner: {} });
  expect(place.dispatchEvent(tap)).toBe(isTaken);
  end();
});

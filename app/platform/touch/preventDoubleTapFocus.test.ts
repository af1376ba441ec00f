/** @jest-environment jsdom */
import { preventDoubleTapFocus } from './preventDoubleTapFocus.web';
import { isSecondTap } from './useSinglePress';

const X = 195;
const Y = 780;

// The field's limits are 350 ms and 24 pixels: 200 ms at the same place is a double tap, 900 ms or
// a distance of 480 pixels is not.
test.each([
  ['does not focus a field that has just appeared under the finger', 'input', 200, Y, false],
  ['focuses a field that the user has had time to see', 'input', 900, Y, true],
  ['focuses a field elsewhere', 'input', 200, 300, true],
  ['reaches a text', 'p', 200, Y, true],
])('a second tap %s', (_effect, tagName, delay, y, isAllowed) => {
  const end = preventDoubleTapFocus();
  const element = document.body.appendChild(document.createElement(tagName));
  const event = new MouseEvent('mousedown', { bubbles: true, cancelable: true });
  const tap = Object.assign(event, { pageX: X, pageY: y });
  // Records the first tap, `delay` milliseconds before the second.
  isSecondTap({ moment: tap.timeStamp - delay, x: X, y: Y, owner: {} });
  // `dispatchEvent` returns false if a listener has prevented the default.
  expect(element.dispatchEvent(tap)).toBe(isAllowed);
  end();
});

import { type KeyboardEvent, memo } from 'react';

import { boxOf, type PlaceProps, type SeatButtonProps, textOf } from './seatLooks';

const DIRECTIONS: Readonly<Record<string, readonly [x: number, y: number] | undefined>> = {
  ArrowLeft: [-1, 0],
  ArrowRight: [1, 0],
  ArrowUp: [0, -1],
  ArrowDown: [0, 1],
};

const middleOf = (element: Element) => {
  const { left, top, width, height } = element.getBoundingClientRect();
  return { x: left + width / 2, y: top + height / 2 };
};

/** The next seat in the direction of an arrow key: the nearest one, and rather straight ahead than beside. */
const moveFocus = (event: KeyboardEvent<HTMLButtonElement>): void => {
  const direction = DIRECTIONS[event.key];
  if (!direction) return;
  event.preventDefault();
  const [toX, toY] = direction;
  const from = middleOf(event.currentTarget);
  const distanceTo = (seat: Element) => {
    const { x, y } = middleOf(seat);
    const ahead = (x - from.x) * toX + (y - from.y) * toY;
    const aside = Math.abs((x - from.x) * toY) + Math.abs((y - from.y) * toX);
    return ahead > 1 ? ahead + 4 * aside : Infinity;
  };
  const seats = event.currentTarget
    .closest('[data-testid=cabin]')
    ?.querySelectorAll('button[data-seat]');
  let next: Element | undefined;
  let shortest = Infinity;
  seats?.forEach((seat) => {
    const distance = distanceTo(seat);
    if (distance >= shortest) return;
    shortest = distance;
    next = seat;
  });
  if (next instanceof HTMLElement) next.focus();
};

/**
 * A plain button of the browser. An aircraft has some 300 of them, which have to be there at once; the toolkit's
 * own takes ten times as long.
 */
export const SeatButton = memo((props: SeatButtonProps) => {
  const { code, text, label, look, isLocked, isPressed, isEntry, onPress } = props;
  return (
    <button
      type="button"
      data-seat={code}
      aria-label={label}
      aria-pressed={isPressed}
      aria-disabled={isLocked || look === 'barred' || undefined}
      tabIndex={isEntry ? 0 : -1}
      onClick={(event) => onPress(code, event)}
      onKeyDown={moveFocus}
      style={{ ...base, cursor: 'pointer', ...boxOf(props), ...textOf(props) }}
    >
      {text}
    </button>
  );
});

/** What stands in a row beside the seats that can be pressed. */
export const Place = memo(({ text, box, type }: PlaceProps) => (
  <div aria-hidden style={{ ...base, ...centered, ...box, ...type }}>
    {text}
  </div>
));

const centered = { display: 'flex', alignItems: 'center', justifyContent: 'center' } as const;

const base = {
  boxSizing: 'border-box',
  flexShrink: 0,
  padding: 0,
  margin: 0,
  touchAction: 'manipulation',
} as const;

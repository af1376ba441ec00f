import type { KeyboardEvent } from 'react';

import { isShortcut } from '#/platform/keyboard/isShortcut';

const DIRECTIONS: Readonly<Record<string, readonly [x: number, y: number] | undefined>> = {
  ArrowLeft: [-1, 0],
  ArrowRight: [1, 0],
  ArrowUp: [0, -1],
  ArrowDown: [0, 1],
};

const getCenter = (element: Element) => {
  const { left, top, width, height } = element.getBoundingClientRect();
  return { x: left + width / 2, y: top + height / 2 };
};

export const moveFocus = (event: KeyboardEvent<HTMLButtonElement>): void => {
  const direction = DIRECTIONS[event.key];
  if (!direction || isShortcut(event)) return;
  event.preventDefault();
  const [directionX, directionY] = direction;
  const current = getCenter(event.currentTarget);
  const distanceTo = (seat: Element): number => {
    const { x, y } = getCenter(seat);
    const ahead = (x - current.x) * directionX + (y - current.y) * directionY;
    const aside = Math.abs((x - current.x) * directionY) + Math.abs((y - current.y) * directionX);
    return ahead > 1 && (directionX === 0 || aside < 5) ? ahead + 4 * aside : Infinity;
  };
  const seats = event.currentTarget
    .closest('[data-testid=cabin]')
    ?.querySelectorAll<HTMLElement>('button.nv-seat');
  const [next] = [...(seats ?? [])]
    .map((seat) => ({ seat, distance: distanceTo(seat) }))
    .filter(({ distance }) => distance < Infinity)
    .toSorted((a, b) => a.distance - b.distance);
  next?.seat.focus();
};

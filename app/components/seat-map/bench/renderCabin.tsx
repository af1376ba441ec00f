/*
 * Gives the benchmarks a real cabin in the page, a way to wait for frames and a timer.
 * `renderCabin` resolves once the awaited seat is in the document; the caller then works through
 * `find` and should call `close` to remove the cabin.
 */
import { useState } from 'react';
import { createRoot } from 'react-dom/client';

import { makeWideCabin } from '../cabinFixtures';
import { SeatMap } from '../SeatMap';

const seatmap = makeWideCabin();
const free = { look: 'available' } as const;
/**
 * Defined once outside the component, so that its identity doesn't change between renders.
 */
const getSeatState = () => free;

const Cabin = () => {
  const [pressed, setPressed] = useState<string>();
  const press = ({ seat }: { seat: { code: string } }) => setPressed(seat.code);
  return <SeatMap {...{ seatmap, getSeatState, pressed }} onPress={press} flightNumber="QV1" />;
};

export const waitForNextFrame = () =>
  new Promise<void>((resolve) => {
    const { port1, port2 } = new MessageChannel();
    port1.onmessage = () => resolve();
    // The callback runs before the frame is painted; the message it posts arrives as a later task,
    // normally after painting.
    requestAnimationFrame(() => port2.postMessage(0));
  });

export const renderCabin = async () => {
  const container = document.body.appendChild(document.createElement('div'));
  Object.assign(container.style, { position: 'fixed', inset: 0, display: 'flex' });
  const root = createRoot(container);
  root.render(<Cabin />);
  const find = (selector: string) => container.querySelector<HTMLElement>(selector);
  // `render` returns before React has finished, so this checks frame by frame.
  do await waitForNextFrame();
  while (!find('[data-seat="39J"]'));
  const close = () => {
    root.unmount();
    container.remove();
  };
  return { find, close };
};

/**
 * Returns the shortest of 15 runs, in milliseconds. Other load on the machine only makes a run
 * longer.
 */
export const measure = async (task: () => Promise<unknown>): Promise<number> => {
  let shortest = Infinity;
  // Rounds run one after another; a task that fails ends the measurement with its error.
  for (let round = 0; round < 15; round += 1) {
    const start = performance.now();
    await task();
    shortest = Math.min(shortest, performance.now() - start);
  }
  return shortest;
};

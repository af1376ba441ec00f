import { useState } from 'react';
import { createRoot } from 'react-dom/client';

import { makeWideCabin } from '../cabinFixtures';
import { SeatMap } from '../SeatMap';

const seatmap = makeWideCabin();
const free = { look: 'free' } as const;
const getSeatState = () => free;

const Cabin = () => {
  const [pressed, setPressed] = useState<string>();
  const press = ({ seat }: { seat: { code: string } }) => setPressed(seat.code);
  return <SeatMap {...{ seatmap, getSeatState, pressed }} onPress={press} flightNumber="QV1" />;
};

/** Settles when what has changed is on the screen. */
export const waitForNextFrame = () =>
  new Promise<void>((resolve) => {
    const { port1, port2 } = new MessageChannel();
    port1.onmessage = () => resolve();
    requestAnimationFrame(() => port2.postMessage(0));
  });

/** Shows an aircraft with more than 300 free seats. */
export const renderCabin = async () => {
  const place = document.body.appendChild(document.createElement('div'));
  Object.assign(place.style, { position: 'fixed', inset: 0, display: 'flex' });
  const root = createRoot(place);
  root.render(<Cabin />);
  const find = (selector: string) => place.querySelector<HTMLElement>(selector);
  do await waitForNextFrame();
  while (!find('[data-seat="39J"]'));
  const close = () => {
    root.unmount();
    place.remove();
  };
  return { find, close };
};

/** The shortest time of several tries: what else the machine does adds to all others. */
export const measure = async (work: () => Promise<unknown>): Promise<number> => {
  let shortest = Infinity;
  for (let round = 0; round < 15; round += 1) {
    const begin = performance.now();
    await work();
    shortest = Math.min(shortest, performance.now() - begin);
  }
  return shortest;
};

import { measure, waitForNextFrame, renderCabin } from './renderCabin';

export const title = 'The press of a seat on that map, until it is marked';
export const limit = 50;

export const run = async () => {
  const { find } = await renderCabin();
  const seats = ['12A', '12C'];
  return measure(async () => {
    const code = seats.reverse()[0];
    find(`[data-seat="${code}"]`)?.click();
    do await waitForNextFrame();
    while (!find(`[data-seat="${code}"][aria-pressed=true]`));
  });
};

/*
 * Times a press from the click until the seat is marked, on one cabin that stays open for all
 * rounds.
 */
import { measure, waitForNextFrame, renderCabin } from './renderCabin';

export const title = 'Marking a pressed seat on that map';
export const limit = 16;

export const run = async () => {
  const { find } = await renderCabin();
  const seats = ['12A', '12C'];
  return measure(async () => {
    // `reverse` changes the array itself, so the rounds alternate between 12C and 12A and each
    // click presses another seat.
    const code = seats.reverse()[0];
    find(`[data-seat="${code}"]`)?.click();
    do await waitForNextFrame();
    while (!find(`[data-seat="${code}"][aria-pressed=true]`));
  });
};

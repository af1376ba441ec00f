import { waitForNextFrame, renderCabin } from './renderCabin';

export const title = 'One picture while that map scrolls';
export const limit = 20;

const STEP = 40;

/** The middle one of all. */
export const run = async () => {
  const { find } = await renderCabin();
  let scroller = find('[data-testid=cabin]');
  while (scroller && getComputedStyle(scroller).overflowY !== 'auto') {
    scroller = scroller.parentElement;
  }
  if (!scroller) throw new Error('Nothing scrolls');
  const times: number[] = [];
  while (scroller.scrollTop + scroller.clientHeight < scroller.scrollHeight - 1) {
    const begin = performance.now();
    scroller.scrollTop += STEP;
    await waitForNextFrame();
    times.push(performance.now() - begin);
  }
  return times.toSorted((one, other) => one - other)[Math.floor(times.length / 2)]!;
};

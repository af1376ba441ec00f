import { waitForNextFrame, renderCabin } from './renderCabin';

export const title = 'One frame while that map scrolls';
export const limit = 20;

const STEP = 40;

export const run = async () => {
  const { find } = await renderCabin();
  let scrollElement = find('[data-testid=cabin]');
  while (scrollElement && getComputedStyle(scrollElement).overflowY !== 'auto') {
    scrollElement = scrollElement.parentElement;
  }
  if (!scrollElement) throw new Error('Nothing scrolls');
  const times: number[] = [];
  while (scrollElement.scrollTop + scrollElement.clientHeight < scrollElement.scrollHeight - 1) {
    const start = performance.now();
    scrollElement.scrollTop += STEP;
    await waitForNextFrame();
    times.push(performance.now() - start);
  }
  return times.toSorted((a, b) => a - b)[Math.floor(times.length / 2)]!;
};

import type { AppDispatch, RootState } from '#/store/asyncActions';
import { readPasses } from '#/store/trips/readPasses';

import { showPasses } from './legActions';

jest.mock('#/store/trips/readPasses', () => ({ readPasses: jest.fn() }));

const leg = { pnrCode: 'ABC123', legCode: 'MEX_CUN' };

test.each([
  ['stand at once, and are read anew', true, ['open', 'read']],
  ['come before their screen, where the phone has none', false, ['read', 'open']],
])('boarding passes %s', async (_case, isHeld, order) => {
  const done: string[] = [];
  jest.mocked(readPasses).mockImplementation(() => {
    done.push('read');
    return jest.fn();
  });
  const boardingPasses = isHeld ? [{ pnr: leg.pnrCode, legCode: leg.legCode, items: [{}] }] : [];
  const open = async () => void done.push('open');
  const getState = () => ({ boardingPasses }) as unknown as RootState;
  await showPasses(leg, open)(jest.fn() as unknown as AppDispatch, getState);
  expect(done).toEqual(order);
});

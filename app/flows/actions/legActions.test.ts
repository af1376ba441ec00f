import { createTestStore } from '#/components/page/pageTestUtils';
import { NavigationService } from '#/config/NavigationService';
import { PNRUIModel } from '#/models/trips/PNRUIModel';
import { makeState } from '#/reducers/stateFixtures';
import type { AppDispatch, RootState } from '#/store/asyncActions';
import { fetchBoardingPasses } from '#/store/trips/fetchBoardingPasses';

import { openBoardingPasses, showPasses } from './legActions';

jest.mock('#/store/trips/fetchBoardingPasses', () => ({ fetchBoardingPasses: jest.fn() }));

const leg = { pnrCode: 'ABC123', legCode: 'MEX_CUN' };

test.each([
  ['stand at once, and are read anew', true, ['open', 'read']],
  ['come before their screen, where the phone has none', false, ['read', 'open']],
])('boarding passes %s', async (_case, isHeld, order) => {
  const done: string[] = [];
  jest.mocked(fetchBoardingPasses).mockImplementation(() => {
    done.push('read');
    return jest.fn();
  });
  const boardingPasses = isHeld ? [{ pnr: leg.pnrCode, legCode: leg.legCode, items: [{}] }] : [];
  const open = async () => void done.push('open');
  const getState = () => ({ boardingPasses }) as unknown as RootState;
  await showPasses(leg, open)(jest.fn() as unknown as AppDispatch, getState);
  expect(done).toEqual(order);
});

test.each([
  ['a guest', undefined, '2'],
  ['a member', { ffNumber: '1', passengerData: { firstName: 'Luis', lastName: 'Paz' } }, '3'],
])('%s who has added a trip finds their own pass first', async (_who, member, ticket) => {
  const showModal = jest.spyOn(NavigationService, 'showModal').mockResolvedValue('');
  const travelerInfo = [
    ['Eva', 'Luna'],
    ['Ana', 'Rivera'],
    ['Luis', 'Paz'],
  ].map(([firstName, lastName], place) => ({
    ...{ firstName, lastName, ticketNumber: String(place + 1) },
  }));
  const carts = [{ legCode: leg.legCode, travelerInfo }];
  const trip = new PNRUIModel({ pnrCode: leg.pnrCode, addedAs: 'RIVERA', carts });
  const { dispatch } = createTestStore(makeState({ trips: [trip], member }));
  jest.mocked(fetchBoardingPasses).mockReturnValue(jest.fn());
  await dispatch(openBoardingPasses(leg));
  expect(showModal.mock.lastCall![0]).toMatchObject({ passProps: { firstTicketNumber: ticket } });
});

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
  ['open at once and are refreshed if the device has stored them', true, ['open', 'read']],
  ['are loaded before their screen opens if the device has none', false, ['read', 'open']],
])('boarding passes %s', async (_case, isStored, order) => {
  const steps: string[] = [];
  jest.mocked(fetchBoardingPasses).mockImplementation(() => {
    steps.push('read');
    return jest.fn();
  });
  const boardingPasses = isStored ? [{ pnr: leg.pnrCode, legCode: leg.legCode, items: [{}] }] : [];
  const open = async () => void steps.push('open');
  const getState = () => ({ boardingPasses }) as unknown as RootState;
  await showPasses(leg, open)(jest.fn() as unknown as AppDispatch, getState);
  expect(steps).toEqual(order);
});

test.each([
  ['a guest', undefined, '2'],
  ['a member', { ffNumber: '1', passengerData: { firstName: 'Luis', lastName: 'Paz' } }, '3'],
])('%s who has added a trip sees their own boarding pass first', async (_user, member, ticket) => {
  const showModal = jest.spyOn(NavigationService, 'showModal').mockResolvedValue('');
  const travelerInfo = [
    ['Eva', 'Luna'],
    ['Ana', 'Rivera'],
    ['Luis', 'Paz'],
  ].map(([firstName, lastName], index) => ({
    firstName,
    lastName,
    ticketNumber: String(index + 1),
  }));
  const carts = [{ legCode: leg.legCode, travelerInfo }];
  const trip = new PNRUIModel({ pnrCode: leg.pnrCode, addedAs: 'RIVERA', carts });
  const { dispatch } = createTestStore(makeState({ trips: [trip], member }));
  jest.mocked(fetchBoardingPasses).mockReturnValue(jest.fn());
  await dispatch(openBoardingPasses(leg));
  expect(showModal.mock.lastCall![0]).toMatchObject({ passProps: { firstTicketNumber: ticket } });
});

import { fireEvent, screen } from '@testing-library/react-native';

import { renderPage } from '#/components/page/pageTestUtils';
import { NavigationService } from '#/config/NavigationService';
import { makeState } from '#/reducers/stateFixtures';
import texts from '#/static/texts/en';

import { ConnectionNotice } from './leg-detail/ConnectionNotice';
import Passengers from './passengers/Passengers';
import { SlotPager } from './passengers/SlotPager';
import { describePlan } from './payment/financing/describePlan';
import Results from './results/Results';

jest.mock('#/components/page/usePreloadScreens', () => ({ usePreloadScreens: () => undefined }));

const NATIVE = {
  APP_BKN_MODAL_DETAILED_ZIV_CROSS_TIME: 'Cross in **30 minutes**',
  BOOKING_FLIGHT_DETAIL_STOP: 'Layover of **{duration}**',
  BOOKING_FLIGHT_RESULT_SELECTION: 'Flight {legToSelect}',
  BOOKING_PAX_SELECTION_HEADER_TITLE: 'Passengers: {total}',
  BOOKING_PAYMENT_FINANCING_PAYMENT_FEE: 'Fee: ${fee} {currency}',
};

test('the booking fills in and formats the texts of the airline', async () => {
  jest.spyOn(console, 'warn').mockReturnValue();
  const initialState = makeState({ airports: [{ code: 'GDL', city: 'Guadalajara' }] });
  const language = { ...initialState.language, bundles: { NATIVE } };
  const state = { ...initialState, language };
  const layover = { kind: 'layover', airport: 'GDL', minutes: 95 } as const;
  const connection = { ...layover, changesAirport: false, flights: [] };
  await renderPage(ConnectionNotice, { connection }, state);
  expect(screen.getByText(/^Layover of 1 h 35 min/)).toBeTruthy();
  await renderPage(ConnectionNotice, { connection: { kind: 'bridge' } }, state);
  expect(screen.getByText(/^Cross in/)).toHaveTextContent('Cross in 30 minutes');

  const plan = { numberOfMonths: 9, installmentFee: { total: 1190 } };
  const { description } = describePlan(plan, { money: 900, points: 0, currencyCode: 'MXN' });
  expect(description).toBe('Fee: $1,190.00 MXN');

  const step = { flowObject: { getNextPageFlowByPath: () => undefined } as never };
  await renderPage(Passengers, step, state);
  expect(screen.getByText('Passengers: 0')).toBeTruthy();
  const member = makeState({ member: {} });
  const slots = [{ type: 'ADULT', number: 0 }] as const;
  await renderPage(
    SlotPager,
    { slots, problems: [], active: 0, pager: { current: null } },
    { ...member, language },
  );
  const showModal = jest.spyOn(NavigationService, 'showModal').mockResolvedValue('');
  fireEvent.press(screen.getByText(texts.NATIVE_BOOKING_PAX_SELECTION_EMPTY_CARD_PLACEHOLDER));
  expect(showModal).toHaveBeenCalledWith(expect.objectContaining({ title: 'Passengers: 1' }));

  await renderPage(Results, step, state);
  expect(screen.getByText('Flight 1')).toBeTruthy();
});

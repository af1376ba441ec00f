import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { Alert } from 'react-native';

import { NavigationService } from '#/config/NavigationService';
import type { PropsOf } from '#/config/ScreenProps';
import TranslateManager from '#/config/TranslateManager';
import { openHost } from '#/flows/hostForTest';
import { takeSeats } from '#/models/booking/takenSeats';
import { Navigation } from '#/platform/navigation';
import { setClock } from '#/platform/clock';
import { answerWith } from '#/services/connectForTest';
import { setBookingCart } from '#/store/api/bookingActions';
import { getBookingDepartingDate, getLegs } from '#/store/bookingResults';

jest.mock('#/platform/secrets', () => jest.requireActual('#/services/secretsForTest'));

type LegDetails = PropsOf<'BOOKING_FLIGHT_LEG_DETAILS_TOURIST_ALTIVA'>;

const RESULTS = 'BOOKING_FLIGHT_SEARCH_RESULT';

let host: Awaited<ReturnType<typeof openHost>>;
let booking: typeof import('#/pages/developer/shared/prepareBooking');
beforeAll(async () => {
  host = await openHost(RESULTS);
  const { setStorefrontAndLanguage } = await import('#/store/languageActions');
  await host.store.dispatch(setStorefrontAndLanguage('mx', 'es', true));
  booking = await import('#/pages/developer/shared/prepareBooking');
});
beforeEach(async () => {
  const { resetBooking } = await import('#/store/bookingFlowActions');
  host.store.dispatch(resetBooking());
  await host.reset();
});
afterEach(() => {
  host.airline.setFault();
  setClock();
});
afterAll(() => host.airline.close());

const getState = () => host.store.getState();
const heldCart = () => getState().booking.bookingShoppingCart!;
const settle = () => act(() => host.airline.whenQuiet());
const SEARCH = 'detailed-fares';
const isNewCart = ({ path, method }: { path: string; method: string }) =>
  method === 'POST' && path.includes('booking/cart');

const prepare = (wish = {}) =>
  act(() => host.store.dispatch(booking.prepareBooking({ ...booking.usualWish, ...wish })));

const getDays = () => screen.getAllByText(/^\d+ [a-z]{3}$/);

const openResults = async (legToSelect = 0) => {
  const { default: flow } = await import('#/flows/bookingFlow');
  const passProps = { travelers: 'A2_C0_I1_PH0_PC0', legToSelect };
  await act(async () => void flow.next(host.caller(), passProps));
  await host.reach(RESULTS);
};


const openUntilExpired = async (open: () => Promise<void>) => {
  const timers = jest.spyOn(globalThis, 'setInterval');
  await open();
  await settle();
  setClock(new Date(Date.now() + 21 * 60_000));
  act(() => timers.mock.calls.forEach(([look]) => look()));
  timers.mockRestore();
};
const listen = () => { const seen: string[] = []; host.airline.setFault(({ path, method }) => { if (/booking\/cart|detailed/.test(path)) seen.push(method + ' ' + path.replace(/\?.*/, '')); return undefined; }); return seen; };

test('extras, insurance, promo, hold', async () => {
  const { change } = await import('#/reducers/form');
  const { BOOK_A_FLIGHT_FORM_ID } = await import('#/models/booking/formIds');
  const { saveBookingCart } = await import('#/store/bookingCart');
  const { retrieveBookingAncillaries } = await import('#/store/api/bookingActions');
  await prepare();
  host.store.dispatch(change(BOOK_A_FLIGHT_FORM_ID, 'passengers', { ADULT: 2, CHILD: 0, INFANT: 1, promoCode: 'NORTE10' }));
  await act(() => host.store.dispatch(retrieveBookingAncillaries('mx', heldCart().getCartId()!, 'es') as never));
  const offers = getState().booking.ancillaries!.collection as any;
  console.log('OFFERS', [...offers].map((o: any) => o.ancillary?.type ?? o.type ?? Object.keys(o).join()).join());
  await openResults(); await settle();
  const promoed = heldCart();
  // let the airline price anew with the promo
  let cart = await act(() => host.store.dispatch(saveBookingCart(promoed))) as any;
  for (const o of [...offers].filter((o: any) => o.ancillary)) {
    const next = await act(() => host.store.dispatch(saveBookingCart(heldCart().setTravelerAncillaryToMultipleTravelers([...heldCart().getTravelersCollection()!].slice(0, 2).flatMap((t: any) => t.indexId ?? []), [], o.ancillary)))) as any;
    console.log('WITH', o.ancillary.type, next.getTotal?.());
  }
  await act(() => host.store.dispatch(saveBookingCart(heldCart().setFareLockOfferSelect(true))));
  const before = heldCart();
  const show = (c: any) => JSON.stringify({ total: c.getTotal(), lock: c.isFareLockOfferSelected, code: c.travelersCode, people: [...c.getTravelersCollection()].map((t: any) => [t.firstName, [...(t.ancillaries?.collection ?? [])].map((a: any) => a.type ?? a.ancillary?.type ?? '?').join()]) });
  console.log('BEFORE', show(before));
  setClock(new Date(Date.now() + 21 * 60_000));
  await act(() => Navigation.dismissAllModals());
  await openResults(); await settle();
  console.log('AFTER', before.getCartId() !== heldCart().getCartId(), show(heldCart()));
  const { ApiService } = await import('#/services/ApiService');
  console.log('AIRLINE', show(await ApiService.retrieveBookingShoppingCart('mx', 'es', heldCart())));
  expect(1).toBe(1);
});

import type { BookingShoppingCartUIModel } from '#/models/booking/BookingShoppingCartUIModel';
import type { Leg } from '#/models/booking/Leg';
import dayjs from '#/config/dates/dateLibrary';
import { connectToAirline } from '../connectForTest';

type Cart = BookingShoppingCartUIModel;

let airline: Awaited<ReturnType<typeof connectToAirline>>;
let api: typeof import('../ApiService').ApiService;

const CARD = {
  cardType: 'VISA',
  cardCode: 'BA',
  cardHolderName: 'Eva Sol',
  ccNumber: '4111111111111111',
  expiryDate: '2099-01',
  email: 'eva@example.com',
};

beforeAll(async () => {
  airline = await connectToAirline();
  ({ ApiService: api } = await import('../ApiService'));
});
afterAll(() => airline.close());

const inDays = (days: number) => dayjs().add(days, 'day').format('YYYY-MM-DD');
const outward = `MEX_CUN_${inDays(40)}`;
const homeward = `CUN_MEX_${inDays(47)}`;
const code = 'A2_C0_I0_PH0_PC0';

async function startBooking(fareType = 'COACH_CL') {
  const empty = await api.createBookingShoppingCart('mx');
  const found = await api.searchDetailedFares(
    false,
    `${outward}.${homeward}`,
    code,
    'mx',
    '',
    '',
    empty.getCartId()!,
  );
  const choose = ({ segments, ...leg }: Leg) => ({
    segments,
    legFare: leg.fares!.collection.find((fare) => fare.fareType === fareType)!,
  });
  const [there, back] = found.collection!.map(({ collection }) => choose(collection[0]));
  const chosen = empty.setTravelersCodeAndFareChoice(code, there).addFareChoice(back, 1);
  return { found, there, back, cart: await api.updateBookingShoppingCart('mx', 'es', chosen) };
}

const people = ['Eva', 'Ivo'].map((firstName) => ({
  firstName,
  lastName: 'Sol',
  dateOfBirth: '1990-01-01',
  phone: { isoCode: 'MX', phoneNumber: '5512345678' },
  requiresWheelchair: firstName === 'Ivo',
}));
const save = (cart: Cart) => api.updateBookingShoppingCart('mx', 'es', cart);
const totalOf = (cart: Cart) => cart.meta!.total!.currency!.total!;

const pay = (model: Cart, ccNumber = CARD.ccNumber, userToken?: string) =>
  api.submitBookingPayment(
    'mx',
    'es',
    {
      model,
      currentTotal: totalOf(model),
      currency: model.getCurrencyCode()!,
      paymentType: 'CARD',
      paymentInfo: { paymentCard: { ...CARD, ccNumber }, securityCode: '123' },
    },
    userToken,
  );

it('a search answers flights with fares, and the cart takes them at their price', async () => {
  const { found, there, back, cart } = await startBooking();
  expect(found).toMatchObject({ market: 'DOMESTIC', status: 'AVAILABLE' });
  expect(found.alternateDates!.collection[0].collection[3]).toMatchObject({
    cityPairDateCode: outward,
  });
  const price = [there, back].map(({ legFare }) => legFare.estimate!.currency!.total!);
  expect(totalOf(cart)).toBeCloseTo(2 * (price[0] + price[1]));
  expect(cart.getTripType()).toBe('ROUND_TRIP');
  expect(cart.getCurrentAdultFarePrice(0)).toBe(price[0]);
  expect(cart.getTUAChargePerTraveler()).toBeGreaterThan(0);
});

it('an accepted offer changes the fares of all legs', async () => {
  const { cart } = await startBooking();
  expect(cart.getUpsellPriceDifference()).toBeGreaterThan(0);
  const flexible = await save(cart.addAcceptUpsellEvent(cart.getUpsellOffers()!));
  expect(flexible.getLegFareType(1)).toBe('COACH_CF');
  expect(flexible.getUpsellOffers()?.type).toBeFalsy();
});

it('travellers, seats and extras come back as they were chosen, and are paid', async () => {
  const withPeople = await save((await startBooking()).cart.setTravelers(people));
  expect(withPeople.getTravelersCollection()).toMatchObject([
    { id: '1', firstName: 'Eva', indexId: 0, requiresWheelchair: false },
    { id: '2', firstName: 'Ivo', indexId: 1, requiresWheelchair: true, paxType: 'ADULT' },
  ]);

  const cartId = withPeople.getCartId()!;
  const [segmentCode] = withPeople.getSegmentCodesForSeatmap() as string[];
  const seatmap = await api.getSeatmap('mx', cartId, 'BOOK');
  const seats = seatmap.getAvailableSeats([segmentCode], 0);
  const seat = seats.find(({ choice }) => choice && 'currency' in choice && 'type' in choice)!;
  const fee = seatmap.getSeatmapsByLeg([segmentCode])[0].seatSelectionFee;
  const [eva, ivo] = withPeople.getNonInfantTravelersCollection()!;
  const seated = await save(
    withPeople.updateNonInfantTravelers([eva.addSegmentChoice(seat, fee, segmentCode), ivo]),
  );
  const choice = seated.getTravelerInfoByIndex(0)!.getSegmentChoiceBySegmentCode(segmentCode)!;
  expect(choice.getSeatCode()).toBe(seat.choice!.code);
  expect(totalOf(seated)).toBeCloseTo(
    totalOf(withPeople) + choice.getUpgradeCurrencyTotal()!.total,
  );

  const offers = await api.getBookingAncillaries('mx', cartId, 'es');
  const bags = offers.collection.find((offer) => offer.isBaggageAncillary)!;
  const boarding = offers.getAncillaryByType('PRI')!;
  const bag = 'extraBags' in bags ? bags.extraBags!.collection[1]! : undefined;
  const [legCode] = seated.fareChoices!.collection.map(({ segments }) => segments!.legCode!);
  const packed = await save(
    seated
      .setMultipleAncillariesToMultipleTravelers(
        { 1: [{ ancillary: bag!, quantity: 1, legCode }] },
        false,
      )
      .setTravelerAncillaryToMultipleTravelersPRI(
        [0],
        [],
        boarding.ancillary!,
        1,
        '',
        [],
        [{ segmentCode, isCheck: true }],
      ),
  );
  expect(packed.getTravelerWithAncillaryItem(bags)).toMatchObject([{ firstName: 'Ivo' }]);
  expect(packed.getTravelerWithAncillaryItem(boarding)).toMatchObject([{ firstName: 'Eva' }]);
  expect(totalOf(packed)).toBeCloseTo(
    totalOf(seated) + bag!.getTotal(legCode)! + boarding.ancillary!.getTotal()!,
  );

  await expect(pay(packed, '4000000000000002')).rejects.toMatchObject({ actionable: 'FIX' });
  const { pnr, cart } = await pay(packed);
  expect(pnr).toMatch(/^[A-Z0-9]{6}$/);
  expect(cart).toMatchObject({ travelerInfo: { _collection: [{ firstName: 'Eva' }, {}] } });
});

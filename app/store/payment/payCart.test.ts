import type { CartPNR } from '#/models/cart/CartPNR';
import { getSeatUIModelFromSeatmapUIModel } from '#/models/cart/seatHelpers';
import { answerWith, connectToAirline, credentialsOf } from '#/services/connectForTest';

jest.mock('#/platform/secrets', () => jest.requireActual('#/services/secretsForTest'));

let airline: Awaited<ReturnType<typeof connectToAirline>>;
beforeAll(async () => {
  airline = await connectToAirline();
});
afterAll(() => airline.close());

const CARD = {
  ...{ ccNumber: '4111111111111111', cvc: '123', expiryDate: '09-35', cardType: 'VISA' },
  ...{ cardHolderName: 'Ana Rivera', email: 'ana@example.com', billingAddress: {}, phone: {} },
};

test('whose points were spent elsewhere reads how many there are', async () => {
  const { createAppStore } = await import('#/store/createAppStore');
  const { ApiActions } = await import('#/store/api/ApiActions');
  const { signInUserProfile } = await import('#/store/api/signInActions');
  const { updateLQPoints } = await import('#/store/api/profileActions');
  const { getPNRUIModelByPNRCode } = await import('#/store/api/reservationSelectors');
  const { getMember } = await import('#/store/sessionSelectors');
  const { NavigationService } = await import('#/config/NavigationService');
  const { payCart } = await import('./payCart');
  jest.spyOn(NavigationService, 'showErrorOverlay').mockResolvedValue('');
  const { dispatch, getState } = await createAppStore(true);
  await dispatch(signInUserProfile(credentialsOf('100200302')));
  const lookup = { lastName: 'Rivera', ticketNumber: 'PAGADO' };
  await dispatch(ApiActions.retrievePNR('mx', 'TICKET', lookup, 'CHECKIN'));
  const pnrUIModel = getPNRUIModelByPNRCode(getState(), 'PAGADO')!;
  const cart = pnrUIModel.getCartForLeg(pnrUIModel.getAllLegs()[0]!.legCode)!;
  dispatch(updateLQPoints(99_000));
  airline.setFault(({ path }) =>
    path.includes('purchase-order')
      ? answerWith('{"code":"22111311","actionable":"FIX"}', 409)
      : undefined,
  );
  await dispatch(payCart({ cart, pnrUIModel }));
  await airline.whenQuiet();
  expect(getMember(getState())?.account.balance).toBe(34_800);
});

test('whose level gives a chosen seat that they were about to pay as a guest reads that it is free', async () => {
  await airline.renew();
  const { createAppStore } = await import('#/store/createAppStore');
  const { ApiService } = await import('#/services/ApiService');
  const { retrieveManageCart } = await import('#/flows/retrieveManageCart');
  const { associateKnownTrips } = await import('#/flows/actions/associateMember');
  const { signInUserProfile } = await import('#/store/api/signInActions');
  const { getPnrManageCartByPNR } = await import('#/store/manageCartSelectors');
  const { findTrips } = await import('#/store/trips/tripActions');
  const { saveShoppingCart } = await import('#/store/api/cartActions');
  const { payCart } = await import('./payCart');
  const { dispatch, getState } = await createAppStore(true);
  const pnrCode = 'SEMANA';
  await dispatch(findTrips({ lastName: 'Rivera', code: pnrCode }));
  const opened = (await dispatch(retrieveManageCart({ pnrCode, lastName: 'Rivera' }))) as CartPNR;
  const [map] = (await ApiService.getSeatmap('mx', opened.id!, 'MANAGE')).getSeatmapsByLeg([
    opened.getUpsellOffers()[0]!.segmentCode!,
  ]);
  const seat = getSeatUIModelFromSeatmapUIModel('9A', map)!;
  const { segmentCode = '' } = map!.segment;
  const [ana] = opened.getTravelerArray();
  const seated = opened.takeSeatsOf([ana!.addSegmentChoice(seat, null, segmentCode)]);
  const cart = (await dispatch(saveShoppingCart('es', 'mx', seated, null, pnrCode))) as CartPNR;
  expect(cart.getCartTotal()).toBeGreaterThan(0);

  await dispatch(signInUserProfile(credentialsOf('100200302')));
  await dispatch(associateKnownTrips());
  const entry = { kind: 'new-card', isToBeKept: false, card: CARD } as const;
  const pnrUIModel = { pnrCode, lastName: 'Rivera', flightItineraryType: '' };
  expect(await dispatch(payCart({ cart, pnrUIModel, entry }))).toMatchObject({
    incident: { code: 'PRICE_CHANGED' },
  });
  expect(getPnrManageCartByPNR(getState(), pnrCode)?.getCartTotal()).toBe(0);
});

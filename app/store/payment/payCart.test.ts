import { answerWith, connectToAirline, credentialsOf } from '#/services/connectForTest';

jest.mock('#/platform/secrets', () => jest.requireActual('#/services/secretsForTest'));

let airline: Awaited<ReturnType<typeof connectToAirline>>;
beforeAll(async () => {
  airline = await connectToAirline();
});
afterAll(() => airline.close());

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

import { makeCart, makeLeg } from '#/models/trips/fixtures';
import { respondWith, connectToAirline } from '#/services/airlineTestUtils';

import { declarationOptionTypes as types } from './declarations';

let airline: Awaited<ReturnType<typeof connectToAirline>>;
beforeAll(async () => {
  airline = await connectToAirline();
});
beforeEach(() => airline.restart());
afterAll(() => airline.close());

const ana = { firstName: 'Ana', lastName: 'Luna', isSelectedToCheckin: true };

const submit = async () => {
  const { makeState } = await import('#/reducers/stateFixtures');
  const { submitDeclarations } = await import('./submitDeclarations');
  const passengers = makeCart([ana, ana, { ...ana, firstName: 'Leo' }]).travelerInfo.toArray();
  const kinds = [
    types.WITH_NEGATIVE_TEST,
    types.COVID_RECOVERED_CONFIRMED,
    types.WITHOUT_DOCUMENTATION,
  ];
  const declarations = passengers.map((passenger, index) => ({
    passenger,
    declarationType: kinds[index]!,
  }));
  const dispatch = jest.fn();
  const isSent = await submitDeclarations({ declarations, pnrCode: 'VISADO', leg: makeLeg() })(
    dispatch,
    () => makeState(),
  );
  return { isSent, saved: dispatch.mock.calls[0]?.[0] };
};

test('one passenger signs for all, and only those who may travel get a QR code', async () => {
  const { isSent, saved } = await submit();
  expect(isSent).toBe(true);
  const sent = airline.getRequestsTo('CreateSolicitudCovid').map(({ body }) => body);
  expect(sent).toEqual([
    expect.objectContaining({ ResultadoNegativo: true, RecuperadoCovidEnNombreDe: false }),
    expect.objectContaining({ RecuperadoCovid: false, RecuperadoCovidEnNombreDe: true }),
    // The service may have an earlier declaration of this passenger, which this one replaces.
    expect.objectContaining({
      NombrePasajero: 'Leo Luna',
      ResultadoNegativo: false,
      RecuperadoCovid: false,
      ResuladoNegativoEnNombreDe: false,
      RecuperadoCovidEnNombreDe: false,
    }),
  ]);
  expect(saved.declarations).toMatchObject([
    { isSignatoryPassenger: true, qr: expect.stringContaining('data:image/png') },
    { isSignatoryPassenger: false },
  ]);
});

test('a corrected declaration gets a new QR code', async () => {
  const getCodes = ({ saved }: Awaited<ReturnType<typeof submit>>): string[] =>
    saved.declarations.map(({ qr }: { qr: string }) => qr);
  const [previous, corrected] = [getCodes(await submit()), getCodes(await submit())];
  expect(new Set([...previous, ...corrected]).size).toBe(4);
});

test('only declarations that the service has received in their last version count as sent', async () => {
  const { createAppStore } = await import('#/store/createAppStore');
  const { answerAttestation } = await import('#/store/cart/checkInActions');
  const { submitDeclarations } = await import('./submitDeclarations');
  const { dispatch, getState } = await createAppStore({ reset: true });
  const [passenger] = makeCart([ana]).travelerInfo.toArray();
  const declare = (declarationType: keyof typeof types) => {
    const declared = { [passenger!.id!]: declarationType, deselected: types.WITH_NEGATIVE_TEST };
    const answers = { flight: 'VISADO/MEX_JFK', declared };
    dispatch(answerAttestation(answers));
    const declarations = [{ passenger: passenger!, declarationType }];
    return { answers, submission: { declarations, pnrCode: 'VISADO', leg: makeLeg() } };
  };
  const releaseResponse = airline.delayResponse('GetQRCodes');
  const sending = dispatch(submitDeclarations(declare(types.WITH_NEGATIVE_TEST).submission));
  await airline.waitForResponses();
  const corrected = declare(types.COVID_RECOVERED_CONFIRMED);
  releaseResponse();
  await sending;
  expect(getState().attestation).toMatchObject({ declarations: [], answers: corrected.answers });
  expect(getState().attestation.answers?.isSent).toBeUndefined();

  expect(await dispatch(submitDeclarations(corrected.submission))).toBe(true);
  expect(getState().attestation.answers).toEqual({
    flight: 'VISADO/MEX_JFK',
    declared: { [passenger!.id!]: types.COVID_RECOVERED_CONFIRMED },
    isSent: true,
  });
});

test.each(['{"Code":"200","Result":{"Success":true}}', '{"Code":200}', 'no JSON'])(
  'the response %s stores nothing',
  async (text) => {
    airline.setFault(({ path }) =>
      path.includes('CreateSolicitudCovid') ? respondWith(text) : undefined,
    );
    expect(await submit()).toEqual({ isSent: false, saved: undefined });
  },
);

import { makeLegIn, makeTrip } from '#/models/trips/fixtures';

import { getDataToSend } from './walletRequest';

const createPass = (legCode: string, isExitingTijuana: boolean) => ({
  paxFullName: 'Ana Rivera',
  qrCode: 'A1',
  legCode,
  isExitingTijuana,
});

const returnLeg = makeLegIn(90, { from: 'TIJ', to: 'GDL' });
const outboundLeg = makeLegIn(5, { from: 'GDL', to: 'TIJ' });
const pnr = makeTrip({ legs: [returnLeg, outboundLeg] });

test.each([
  ['its own leg', outboundLeg.legCode, 'GDL', 'Northbound'],
  ['its own leg when the trip begins in Tijuana', returnLeg.legCode, 'TIJ', 'Southbound'],
  ['the leg that has replaced its own', 'TJX_TIJ_QV_2026-12-24_0830', 'GDL', 'Southbound'],
])('the wallet pass is for %s', (_name, legCode, departure, direction) => {
  const request = getDataToSend(pnr, createPass(legCode, direction === 'Northbound'), 'en');
  expect(request?.bordingPassZIV).toMatchObject({
    departure,
    passType: `N1 PM Single Trip \n${direction}`,
  });
});

test('returns no request for a trip without a cart', () => {
  expect(
    getDataToSend(makeTrip({ travelers: [] }), createPass(outboundLeg.legCode, true), 'en'),
  ).toBeUndefined();
});

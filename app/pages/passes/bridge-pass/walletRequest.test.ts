import { makeLegIn, makeTrip } from '#/models/trips/fixtures';

import { getDataToSend } from './walletRequest';

const passFor = (legCode: string, isExitingTijuana: boolean) => ({
  paxFullName: 'Ana Rivera',
  qrCode: 'A1',
  legCode,
  isExitingTijuana,
});

const back = makeLegIn(90, { from: 'TIJ', to: 'GDL' });
const there = makeLegIn(5, { from: 'GDL', to: 'TIJ' });
const pnr = makeTrip({ legs: [back, there] });

test.each([
  ['the leg it is for', there.legCode, 'GDL', 'Northbound'],
  ['the leg it is for, also when the trip begins in Tijuana', back.legCode, 'TIJ', 'Southbound'],
  ['the leg in its place after a change', 'TJX_TIJ_QV_2026-12-24_0830', 'GDL', 'Southbound'],
])('a bridge pass in the wallet tells of %s', (_name, legCode, departure, way) => {
  const request = getDataToSend(pnr, passFor(legCode, way === 'Northbound'), 'en');
  expect(request?.bordingPassZIV).toMatchObject({
    departure,
    passType: `N1 PM Single Trip \n${way}`,
  });
});

test('nothing is asked of the wallet service for a trip that lacks its cart', () => {
  expect(
    getDataToSend(makeTrip({ travelers: [] }), passFor(there.legCode, true), 'en'),
  ).toBeUndefined();
});

import { BoardingPassUIModel } from '#/models/trips/BoardingPassUIModel';
import { toWallClock } from '#/models/trips/dates';
import { sharePdf } from '#/platform/printing';
import { getGoogleWalletUrl } from '#/services/api/wallet';

import type { PassDetails } from './passDetails';
import { addToGoogleWallet, sharePass } from './exportPass';

jest.mock('#/platform/printing', () => ({ sharePdf: jest.fn(async () => true) }));
jest.mock('#/platform/wallet', () => ({}));
jest.mock('#/platform/open-url', () => ({ openUrl: async () => true }));
jest.mock('#/services/api/wallet', () => ({ getGoogleWalletUrl: jest.fn() }));

test.each([
  [
    '<html><body class="pass">José 06:00</body></html>',
    /<body class="pass"><p[^>]*>07:05 &#60;60<\/p>José/,
  ],
  ['José 06:00', /^José 06:00<p[^>]*>07:05 &#60;60<\/p>$/],
])('a shared pass begins with what has changed since it was issued: %s', async (page, expected) => {
  const mobileBoardingPass = Buffer.from(page).toString('base64');
  const pass = new BoardingPassUIModel({ mobileBoardingPass });
  await sharePass(pass, 'TARDEE', '07:05 <60');
  expect(sharePdf).toHaveBeenLastCalledWith(
    'boardingPassShare_TARDEE',
    expect.stringMatching(expected),
  );
  await sharePass(pass, 'TARDEE');
  expect(sharePdf).toHaveBeenLastCalledWith('boardingPassShare_TARDEE', page);
});

test('a Google Wallet pass has the current departure and gate, and the decoded text of its code', async () => {
  const pass = new BoardingPassUIModel({
    googleWalletPass: 'M1RIVERA%2FANA%3E%2F',
    segmentStatus: { boardingGate: '52', segment: { departureDateTime: '2030-05-01T06:00:00' } },
  });
  const details = { departure: toWallClock('2030-05-01T07:05:00'), gate: '60' } as PassDetails;
  await addToGoogleWallet({ pass, details, pnrCode: 'TARDEE', legCode: 'MEX', language: 'en' });
  expect(getGoogleWalletUrl).toHaveBeenCalledWith(
    expect.objectContaining({ estimatedDepartureTime: '2030-05-01T07:05:00', boardingGate: '60' }),
    expect.objectContaining({ googleWalletPass: 'M1RIVERA/ANA>/' }),
  );
});

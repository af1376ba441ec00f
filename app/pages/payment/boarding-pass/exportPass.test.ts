import { BoardingPassUIModel } from '#/models/trips/BoardingPassUIModel';
import { sharePage } from '#/platform/printing';

import { sharePass } from './exportPass';

jest.mock('#/platform/printing', () => ({ sharePage: jest.fn(async () => true) }));
jest.mock('#/platform/wallet', () => ({}));

test.each([
  [
    '<html><body class="pass">José 06:00</body></html>',
    /<body class="pass"><p[^>]*>07:05 &#60;60<\/p>José/,
  ],
  ['José 06:00', /^José 06:00<p[^>]*>07:05 &#60;60<\/p>$/],
])('what has changed since then stands in the shared pass: %s', async (page, expected) => {
  const mobileBoardingPass = Buffer.from(page).toString('base64');
  const pass = new BoardingPassUIModel({ mobileBoardingPass });
  await sharePass(pass, 'TARDEE', '07:05 <60');
  expect(sharePage).toHaveBeenLastCalledWith(
    'boardingPassShare_TARDEE',
    expect.stringMatching(expected),
  );
  await sharePass(pass, 'TARDEE');
  expect(sharePage).toHaveBeenLastCalledWith('boardingPassShare_TARDEE', page);
});

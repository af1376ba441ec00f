import { expectNoSeriousFindings } from './accessibility';
import { launchBrowser } from '../scripts/browser.mjs';
import { pressAgain, startAsGuest } from './firstStart';
import { expect, test as journey } from './journey';
import { words } from './words';

const say = words.es;

/** The camera of this browser looks at the page of a passport. */
const test = journey.extend({
  browser: [
    // eslint-disable-next-line no-empty-pattern
    async ({}, provide) => {
      const browser = await launchBrowser({
        args: [
          '--use-fake-ui-for-media-stream',
          '--use-fake-device-for-media-stream',
          '--use-file-for-fake-video-capture=e2e/pictures/passport.mjpeg',
        ],
      });
      await provide(browser);
      await browser.close();
    },
    { scope: 'worker' },
  ],
});

test.slow();

test('a passport held before the camera is read, and the camera closes', async ({ page }) => {
  await startAsGuest(page, 'es');
  await page.evaluate(`NavigationService.showModal({
    screen: 'MY_TRIPS_CHECK_IN_PASSENGER_INFO_PASSPORT_SCANNER_DETAILS',
    passProps: { onPassportScanSuccess: (passport) => { globalThis.passport = passport; } },
  })`);
  await pressAgain(page, say.NATIVE_PASSPORT_SCANNER_DETAILS_PRIMARY_CTA);
  await expect(page.getByText(say.NATIVE_PASSPORT_SCANNER_TITLE)).toBeVisible();
  await expectNoSeriousFindings(page);

  // The reader's own code comes first, and takes its time on a busy machine.
  await expect(() =>
    expect(page.evaluate('globalThis.passport')).resolves.toEqual({
      passportNumber: 'G12345678',
      passportExpiry: '2031-08-20',
      passportIssuer: 'MX',
      passportNationality: 'MX',
    }),
  ).toPass({ timeout: 90_000 });
  await expect(page.getByText(say.NATIVE_PASSPORT_SCANNER_TITLE)).toHaveCount(0);
});

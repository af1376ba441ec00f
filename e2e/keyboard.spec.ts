import { expectNoSeriousFindings } from './accessibility';
import { startAsGuest } from './firstStart';
import { expect, test } from './journey';
import { words } from './words';

const say = words.es;

test('nothing keeps a screen reader or a keyboard out', async ({ page }) => {
  await startAsGuest(page, 'es');
  await page.getByRole('tab', { name: say.NATIVE_TAB_LABEL_FLIGHTSTATUS }).click();
  await expectNoSeriousFindings(page);
  await page.evaluate("NavigationService.showModal({ screen: 'STORYBOOK' })");
  await expect(page.getByRole('heading', { name: 'Formularios' })).toBeVisible();
  await expectNoSeriousFindings(page);
});

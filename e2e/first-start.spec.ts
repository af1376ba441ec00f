import { goOnAsGuest, walkFirstStart } from './firstStart';
import { expect, test } from './journey';
import { words } from './words';

for (const language of ['es', 'en'] as const) {
  test.describe(`first start in ${language}`, () => {
    test.use({ language, reducedMotion: 'no-preference' });
    const say = words[language];

    test('a guest goes from country and privacy notice to the tabs, the next time at once', async ({
      page,
    }) => {
      await walkFirstStart(page, language);
      await goOnAsGuest(page, language);
      for (const name of [
        say.NATIVE_TAB_LABEL_HOME,
        say.NATIVE_TAB_LABEL_MY_TRIPS,
        say.NATIVE_TAB_LABEL_RESERVE,
        say.NATIVE_TAB_LABEL_FLIGHTSTATUS,
        say.NATIVE_TAB_LABEL_PROFILE,
      ]) {
        await expect(page.getByRole('tab', { name })).toBeVisible();
      }

      await page.reload();
      await expect(page.getByRole('tab')).toHaveCount(5);
      await expect(page.getByRole('dialog').filter({ visible: true })).toHaveCount(0);
    });
  });
}

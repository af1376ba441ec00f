import { launchBrowser, openPhone } from './browser.mjs';
const b = await launchBrowser();
const ctx = await openPhone(b, { language: 'es' });
const p = await ctx.newPage();
await p.goto('http://localhost:8177/card.html');
await p.waitForTimeout(500);
await p.getByLabel('Nombre', { exact: true }).click();
await p.keyboard.type('Ana');
for (let i = 0; i < 16; i++) {
  await p.keyboard.press('Tab');
  await p.waitForTimeout(250);
  console.log(
    await p.evaluate(() => {
      const e = document.activeElement;
      return (
        e.tagName +
        ' ' +
        (e.getAttribute('role') ?? '') +
        ' ' +
        (e.getAttribute('aria-label') ?? e.textContent.slice(0, 40)) +
        ' ti=' +
        e.tabIndex
      );
    }),
  );
}
await b.close();

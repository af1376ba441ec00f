import { launchBrowser, openPhone } from './browser.mjs';
const b = await launchBrowser();
const ctx = await openPhone(b, { language: 'es' });
const p = await ctx.newPage();
p.on('pageerror', (e) => console.log('ERR', e.message, e.stack?.slice(0, 600)));
p.on(
  'console',
  (m) =>
    m.type() === 'error' &&
    !m.text().includes('WebSocket') &&
    console.log('C', m.text().slice(0, 300)),
);
await p.goto('http://localhost:8177/full.html');
await p.waitForFunction(() => window.ready, { timeout: 15000 });
await p.waitForTimeout(1500);
const shot = (n) => p.screenshot({ path: `/tmp/formsdev/${n}.png` });
await shot('i1');
const fill = (l, t) => p.getByLabel(l, { exact: true }).first().fill(t);
const pick = async (l, t) => {
  await p.getByRole('button', { name: l }).first().click();
  await p.waitForTimeout(600);
  if (t === 'Texas') await shot('i2');
  await p.getByLabel('Buscar').fill(t.slice(0, 5));
  await p.waitForTimeout(200);
  await p.getByText(t, { exact: true }).last().click();
  await p.waitForTimeout(600);
};
await fill('Número de tarjeta', process.argv[2] ?? '5105105105105100');
await fill('Nombre en la tarjeta', 'Ana Rivera');
await fill('Vencimiento', '12/29');
await fill('Calle', 'Reforma');
await fill('Número', '222');
await fill('Ciudad', 'México');
await fill('Código postal', '06600');
await pick(/^País/, 'Estados Unidos');
await pick(/^Estado/, 'Texas');
await fill('Teléfono', '5125550123');
await fill('Correo electrónico', 'ana@norvane.example');
await p.waitForTimeout(300);
await shot('i3');
const add = p.getByRole('button', { name: /AGREGAR/i }).last();
console.log('enabled', await add.isEnabled());
await add.click();
await p.waitForTimeout(2500);
await shot('i4');
console.log(
  await p.evaluate(() =>
    JSON.stringify({
      u: store.getState().profile.shouldUpdateCards,
      e: store.getState().profile.error,
      n: store
        .getState()
        .profile.profileData.userProfile?.personalCreditCards?.items?.map(
          (c) => c.maskedCreditCard + c.cardType + c.billingAddress?.state,
        ),
    }),
  ),
);
if (process.argv[3]) {
  await add.click();
  await p.waitForTimeout(2000);
  await shot('i5');
}
await b.close();

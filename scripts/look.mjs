// Takes a screenshot of a page as a phone shows it.
//
//   node scripts/look.mjs http://localhost:8081 /tmp/home.png [--width 390] [--height 844]
//     [--lang es] [--wait 1500] [--full] [--airline http://localhost:4010] [--delays] [--do 'click:Continuar' --do 'fill:Correo=ana@norvane.example' …]
//
// Steps run in order before the picture: click:TEXT, fill:LABEL=TEXT, press:KEY, wait:MS, back,
// shot:FILE takes one in between. Errors of the page are printed. The app starts without its
// start-up delays unless --delays is given.
import { parseArgs } from 'node:util';

import { launchBrowser, openPhone } from './browser.mjs';

const { values, positionals } = parseArgs({
  allowPositionals: true,
  options: {
    width: { type: 'string', default: '390' },
    height: { type: 'string', default: '844' },
    lang: { type: 'string', default: 'es' },
    wait: { type: 'string', default: '1500' },
    full: { type: 'boolean', default: false },
    do: { type: 'string', multiple: true, default: [] },
    airline: { type: 'string', default: 'http://localhost:4010' },
    delays: { type: 'boolean', default: false },
  },
});
const [address, file] = positionals;

const steps = {
  click: async (page, text) => {
    const named = page
      .getByRole('button', { name: text })
      .or(page.getByText(text, { exact: true }));
    await named.filter({ visible: true }).first().click({ timeout: 8000 });
  },
  fill: async (page, text) => {
    const [label, ...value] = text.split('=');
    await page.getByLabel(label).filter({ visible: true }).first().fill(value.join('='));
  },
  press: (page, key) => page.keyboard.press(key),
  wait: (page, time) => page.waitForTimeout(Number(time)),
  back: (page) => page.goBack(),
  shot: (page, path) => page.screenshot({ path }),
};

const browser = await launchBrowser();
try {
  const context = await openPhone(browser, {
    language: values.lang,
    viewport: { width: Number(values.width), height: Number(values.height) },
  });
  await context.addInitScript(
    (settings) => {
      globalThis.norvane = settings;
    },
    { airlineAddress: values.airline, hasStartDelays: values.delays },
  );
  const page = await context.newPage();
  page.on('pageerror', (error) => console.error(`page error: ${error.message}`));
  page.on('console', (message) => {
    if (['error', 'warning'].includes(message.type())) console.error(`console: ${message.text()}`);
  });
  await page.goto(address, { waitUntil: 'load' });
  await page.waitForTimeout(Number(values.wait));
  for (const step of values.do) {
    const [name, ...rest] = step.split(':');
    await steps[name](page, rest.join(':'));
    await page.waitForTimeout(400);
  }
  await page.screenshot({ path: file, fullPage: values.full });
} finally {
  await browser.close();
}

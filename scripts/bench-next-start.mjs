// Measures how soon a trip and its boarding pass are visible when the app is opened again, on a
// processor that is slowed down six times: with a slow connection (400 kbit/s, 400 ms per request),
// with a connection that never responds, and offline.
import { connect, createServer } from 'node:net';

import { PASSES_BUTTON, timePass } from './bench-pass.mjs';
import { median, openWithTrip } from './bench-trips.mjs';

const SLOWDOWN = 6;
const STARTS = 3;
const REQUEST_DELAY_MS = 400;
const BYTES_PER_MS = 50;
const KINDS = {
  silent: 'with a connection that never answers',
  offline: 'without a connection',
  slow: 'with a slow connection',
};

/**
 * Starts a proxy for a server on this machine. Its `kind` is 'fast' or a key of KINDS, and can be
 * changed at any time.
 */
const startProxy = async (address) => {
  const proxy = { kind: 'fast' };
  let freeAt = 0;
  /** All responses share the bandwidth. */
  const getTransferDelay = (bytes) => {
    if (proxy.kind !== 'slow') return 0;
    freeAt = Math.max(freeAt, Date.now()) + bytes / BYTES_PER_MS;
    return freeAt - Date.now();
  };
  const forward = (from, to, getDelay) => {
    let last = 0;
    from.on('data', (data) => {
      const due = Math.max(last, Date.now() + getDelay(data.length));
      last = due;
      if (proxy.kind !== 'silent') setTimeout(() => to.write(data), due - Date.now());
    });
    from.on('close', () => setTimeout(() => to.destroy(), Math.max(0, last - Date.now()) + 10));
    from.on('error', () => {});
  };
  const server = createServer((phone) => {
    const airline = connect(Number(new URL(address).port), '127.0.0.1');
    forward(phone, airline, () => (proxy.kind === 'slow' ? REQUEST_DELAY_MS : 0));
    forward(airline, phone, getTransferDelay);
  });
  await new Promise((resolve) => server.listen(0, '127.0.0.1', resolve));
  proxy.address = `http://localhost:${server.address().port}`;
  proxy.close = () => server.close();
  return proxy;
};

export const measureNextStart = async (browser, pageAddress, airlineUrl) => {
  const proxies = await Promise.all([pageAddress, airlineUrl].map(startProxy));
  const [page, airline] = proxies;
  const trip = { address: page.address, airlineUrl: airline.address, code: 'ESCALA' };
  const options = { serviceWorkers: 'allow' };
  const { context, page: first } = await openWithTrip(browser, trip, options);
  await first.waitForFunction('store.getState().boardingPasses.length > 0');
  await first.waitForFunction('navigator.serviceWorker.ready');
  await first.waitForTimeout(2000);
  await first.close();

  const timeStart = async (kind) => {
    for (const network of proxies) network.kind = kind;
    await context.setOffline(kind === 'offline');
    const next = await context.newPage();
    await next.addInitScript(timePass, PASSES_BUTTON);
    const devtools = await context.newCDPSession(next);
    await devtools.send('Emulation.setCPUThrottlingRate', { rate: SLOWDOWN });
    await next.goto(page.address, { waitUntil: 'commit' });
    const times = await next.evaluate('passTime');
    await next.close();
    return times;
  };
  const rows = {};
  for (const [kind, name] of Object.entries(KINDS)) {
    const starts = [];
    for (let start = 0; start < STARTS; start += 1) starts.push(await timeStart(kind));
    const toRow = (getTime) => ({ ms: Math.round(median(starts.map(getTime))), 'at most': 3000 });
    rows[`The trip after the next start, ${name}`] = toRow(({ trip }) => trip);
    rows[`Its boarding pass, ${name}`] = toRow(({ pass }) => pass);
  }
  await context.close();
  for (const network of proxies) network.close();
  return rows;
};

// Measures how soon somebody who opens the app again sees their trip, and then its boarding pass, on a processor
// slowed down six times: with 400 kbit/s and 400 ms a request, with a connection that never answers, and without one.
import { connect, createServer } from 'node:net';

import { timePass } from './bench-pass.mjs';
import { median, openWithTrip } from './bench-trips.mjs';

const SLOWDOWN = 6;
const STARTS = 3;
const REQUEST = 400;
const BYTES_A_MILLISECOND = 50;
const KINDS = {
  silent: 'with a connection that never answers',
  offline: 'without a connection',
  slow: 'with a slow connection',
};

/** Stands between the phone and a server on this machine, and is as poor as its `kind` says. */
const openNetwork = async (address) => {
  const network = { kind: 'fast' };
  let free = 0;
  /** Everything that comes in shares one line. */
  const waitForLine = (bytes) => {
    if (network.kind !== 'slow') return 0;
    free = Math.max(free, Date.now()) + bytes / BYTES_A_MILLISECOND;
    return free - Date.now();
  };
  const passOn = (from, to, getDelay) => {
    let last = 0;
    from.on('data', (data) => {
      const due = Math.max(last, Date.now() + getDelay(data.length));
      last = due;
      if (network.kind !== 'silent') setTimeout(() => to.write(data), due - Date.now());
    });
    from.on('close', () => setTimeout(() => to.destroy(), Math.max(0, last - Date.now()) + 10));
    from.on('error', () => {});
  };
  const server = createServer((phone) => {
    const airline = connect(Number(new URL(address).port), '127.0.0.1');
    passOn(phone, airline, () => (network.kind === 'slow' ? REQUEST : 0));
    passOn(airline, phone, waitForLine);
  });
  await new Promise((resolve) => server.listen(0, '127.0.0.1', resolve));
  network.address = `http://localhost:${server.address().port}`;
  network.close = () => server.close();
  return network;
};

export const measureNextStart = async (browser, pageAddress, airlineAddress) => {
  const networks = await Promise.all([pageAddress, airlineAddress].map(openNetwork));
  const [page, airline] = networks;
  const trip = { address: page.address, airlineAddress: airline.address, code: 'ESCALA' };
  const options = { serviceWorkers: 'allow' };
  const { context, page: first } = await openWithTrip(browser, trip, options);
  await first.waitForFunction('store.getState().boardingPasses.length > 0');
  await first.waitForFunction('navigator.serviceWorker.ready');
  await first.waitForTimeout(2000);
  await first.close();

  const timeStart = async (kind) => {
    for (const network of networks) network.kind = kind;
    await context.setOffline(kind === 'offline');
    const next = await context.newPage();
    await next.addInitScript(timePass);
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
    const toRow = (what) => ({ ms: Math.round(median(starts.map(what))), 'at most': 3000 });
    rows[`The trip after the next start, ${name}`] = toRow(({ trip }) => trip);
    rows[`Its boarding pass, ${name}`] = toRow(({ pass }) => pass);
  }
  await context.close();
  for (const network of networks) network.close();
  return rows;
};

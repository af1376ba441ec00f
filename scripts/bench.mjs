// npm run bench               compares the start with a page of one line, and runs all benchmarks
// npm run bench -- flights    runs one part, or several
import { mkdirSync, readdirSync, rmSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';

import { buildPage } from './build.mjs';
import { installPackages, ROOT, run, start, stop } from './setup.mjs';

// The modules below are imported dynamically because some need installed packages, such as
// playwright-core in browser.mjs. A static import would be resolved before this line runs, and
// would fail without them.
await installPackages();

const ROUNDS = 9;
const { launchBrowser, openPhone, SLOWDOWN } = await import('./browser.mjs');
const { serve } = await import('./serve.mjs');
const { measureSlowness } = await import('./bench-machine.mjs');
const { measureJourney } = await import('./bench-journey.mjs');
const { measureNextStart } = await import('./bench-next-start.mjs');
const { measurePass } = await import('./bench-pass.mjs');
const { measureFlights } = await import('./bench-flights.mjs');
const { measureProfile } = await import('./bench-profile.mjs');
const { measureTrips, median, FRAME_MS } = await import('./bench-trips.mjs');

const buildOneLine = () => {
  const source = join(ROOT, '.cache/one-line');
  mkdirSync(source, { recursive: true });
  // The web build turns `testID` into the attribute `data-testid`, which compareStarts waits for.
  // Both names must stay equal.
  writeFileSync(
    join(source, 'index.js'),
    `import { registerRootComponent } from 'expo';
import { createElement } from 'react';
import { Text } from 'react-native';
registerRootComponent(() => createElement(Text, { testID: 'line' }, 'One line'));
`,
  );
  writeFileSync(join(source, 'package.json'), '{"name":"one-line","main":"index.js"}');
  writeFileSync(join(source, 'app.json'), '{"expo":{"name":"one-line","slug":"one-line"}}');
  const out = join(ROOT, 'dist/one-line');
  rmSync(out, { recursive: true, force: true });
  const code = run('expo', ['export', '-p', 'web', '--output-dir', out], {
    cwd: source,
    env: { EXPO_OFFLINE: '1' },
    stdio: 'ignore',
  });
  // The output of Expo is ignored, so this error is the only sign of a failed build.
  if (code) throw new Error('The page with one line could not be built');
  return out;
};

/**
 * Runs in the page. Sets `firstScreen` to a promise of the time at which the element `ready` is
 * painted. Polling it from outside would slow the page down.
 */
const watchFirstScreen = (ready) => {
  // An init script runs before the scripts of the page, so the app finds these settings when it
  // starts. The function is sent to the page as text and cannot use constants of this module, so
  // the address is repeated here and must match AIRLINE.
  globalThis.norvane = { airlineUrl: 'http://localhost:4019', hasStartDelays: false };
  globalThis.firstScreen = new Promise((resolve, reject) => {
    // Without this limit, visit would wait forever for an element that never appears. Once the
    // promise is resolved, the late rejection has no effect.
    setTimeout(() => reject(new Error('The first screen did not appear')), 30_000);
    const observer = new MutationObserver(() => {
      if (!document.querySelector(ready)) return;
      observer.disconnect();
      // A frame callback runs before the frame is painted. The message posted from it is handled
      // as a later task, so the time is taken after the paint. It counts from the start of the
      // navigation.
      const { port1, port2 } = new MessageChannel();
      port1.onmessage = () => resolve(performance.now());
      requestAnimationFrame(() => port2.postMessage(0));
    });
    observer.observe(document, { childList: true, subtree: true });
  });
};

/**
 * Opens the page for the first time. Returns the bytes that it loads, the time until `ready` is
 * painted, and its memory.
 */
const visit = async (browser, address, ready) => {
  // Each visit gets a new context with an empty cache, so every round loads the page as a first
  // visit does.
  const context = await openPhone(browser, { language: 'en' });
  await context.addInitScript(watchFirstScreen, ready);
  const page = await context.newPage();
  const devtools = await context.newCDPSession(page);
  await devtools.send('Network.enable');
  await devtools.send('Performance.enable');
  await devtools.send('Emulation.setCPUThrottlingRate', { rate: SLOWDOWN });
  let bytes = 0;
  // Requests to other addresses, such as the airline's backend on its own port, do not count
  // towards the size of the page.
  const pageRequests = new Set();
  devtools.on('Network.requestWillBeSent', ({ requestId, request }) => {
    if (request.url.startsWith(address)) pageRequests.add(requestId);
  });
  // The length is that of the data as transferred, so compressed files count with their compressed
  // size. Requests that are still running when the first screen is painted are left out.
  devtools.on('Network.loadingFinished', ({ requestId, encodedDataLength }) => {
    if (pageRequests.has(requestId)) bytes += encodedDataLength;
  });
  // Waits only until the new document exists, because the promise to read next belongs to that
  // document.
  await page.goto(address, { waitUntil: 'commit' });
  const time = await page.evaluate(() => globalThis.firstScreen);
  const { metrics } = await devtools.send('Performance.getMetrics');
  const memory = metrics.find(({ name }) => name === 'JSHeapUsedSize').value;
  await context.close();
  return { bytes, time, memory };
};

/**
 * Visits the pages alternately, so that other programs on the machine slow all of them down
 * equally.
 */
const compare = async (browser, pages) => {
  const measured = [];
  for (const { name, folder, ready } of pages)
    measured.push({ name, ready, server: await serve(folder), visits: [] });
  for (let round = 0; round < ROUNDS; round += 1) {
    for (const { server, ready, visits } of measured)
      visits.push(await visit(browser, server.address, ready));
  }
  return Object.fromEntries(
    measured.map(({ name, server, visits }) => {
      server.close();
      // Each value gets its own median, so the three numbers of a row may come from different
      // visits.
      const getMedian = (value) => median(visits.map((measurements) => measurements[value]));
      // Memory is rounded to one decimal: 12,345,678 bytes become 123 after the first division,
      // and then 12.3 MB.
      const row = {
        'packed kB': Math.round(getMedian('bytes') / 1000),
        'first screen ms': Math.round(getMedian('time')),
        'memory MB': Math.round(getMedian('memory') / 100_000) / 10,
      };
      return [name, row];
    }),
  );
};

const benchFiles = (folder) =>
  readdirSync(join(ROOT, folder), { withFileTypes: true }).flatMap((entry) => {
    const path = `${folder}/${entry.name}`;
    if (entry.isDirectory()) return benchFiles(path);
    return /\.bench\.tsx?$/.test(entry.name) ? [path] : [];
  });

/**
 * Bundles a benchmark for the browser. It exports `title`, `limit` in milliseconds, and `run()`,
 * which returns milliseconds.
 */
const bundle = async (file) => {
  const { build } = await import('esbuild');
  // The bundle puts its exports into the global `bench`, which runInPage reads. Web variants of a
  // file come first in the extensions, so they win over the general ones. Nothing is written to
  // disk; the single entry point gives the single output.
  const { outputFiles } = await build({
    entryPoints: [join(ROOT, file)],
    bundle: true,
    write: false,
    format: 'iife',
    globalName: 'bench',
    jsx: 'automatic',
    alias: { 'react-native': 'react-native-web', '#': join(ROOT, 'app') },
    resolveExtensions: ['.web.tsx', '.web.ts', '.web.js', '.tsx', '.ts', '.jsx', '.js', '.json'],
    mainFields: ['browser', 'module', 'main'],
    loader: {
      '.png': 'dataurl',
      '.webp': 'dataurl',
      '.jpg': 'dataurl',
      '.ttf': 'dataurl',
      '.js': 'jsx',
    },
    define: {
      'process.env.NODE_ENV': '"production"',
      'process.env': '{}',
      __DEV__: 'false',
      global: 'globalThis',
    },
    logLevel: 'error',
  });
  return outputFiles[0].text;
};

const runInPage = async (browser, address, file) => {
  const page = await browser.newPage();
  await page.goto(address);
  const devtools = await page.context().newCDPSession(page);
  await page.addScriptTag({ content: await bundle(file) });
  // The processor is slowed down only after the bundle has loaded, so that loading it takes no
  // longer than needed and only `run()` is measured under the slowdown.
  await devtools.send('Emulation.setCPUThrottlingRate', { rate: SLOWDOWN });
  // A benchmark that cannot render would otherwise never end.
  const failure = new Promise((_resolve, reject) => page.once('pageerror', reject));
  const measured = page.evaluate(async () => ({
    title: globalThis.bench.title,
    limit: globalThis.bench.limit,
    time: await globalThis.bench.run(),
  }));
  const result = await Promise.race([measured, failure]);
  await page.close();
  return result;
};

/**
 * Adapts the limits to this machine. Frames are never expected faster than a 60 Hz screen shows
 * them.
 */
const scaleLimits = (rows, slowness) =>
  Object.fromEntries(
    Object.entries(rows).map(([name, row]) => {
      // Frame rows are recognized by their limit, so they must use FRAME_MS itself. With a
      // slowness of 0.8, a limit of 100 becomes 80 but 16.7 stays; with 2, they become 200 and
      // 33.4.
      const scale = row['at most'] === FRAME_MS ? Math.max(slowness, 1) : slowness;
      return [name, { ...row, 'at most': Math.round(row['at most'] * scale * 10) / 10 }];
    }),
  );

/** Prints the times. The command fails if one of them is over its limit. */
const report = (rows) => {
  console.table(rows);
  // Written as a negation so that NaN, for example the median of no values, counts as too slow
  // instead of passing.
  const isSlow = ([, row]) => !(row.ms <= row['at most']);
  const slowRows = Object.entries(rows).filter(isSlow);
  if (slowRows.length === 0) return;
  console.error(`Too slow:\n${slowRows.map(([name]) => `  ${name}`).join('\n')}`);
  // Setting the code instead of exiting lets the remaining parts run, and the browser and the
  // backend stop.
  process.exitCode = 1;
};

const app = await buildPage();
const AIRLINE = 'http://localhost:4019';

/** Serves the app for one benchmark. */
const withApp = (measure) => async (browser) => {
  // Each benchmark gets its own server for the same build, which is closed before the next part
  // starts.
  const { address, close } = await serve(app);
  const rows = await measure(browser, address, AIRLINE);
  close();
  return rows;
};

let oneLine;
/**
 * Built on first use and then shared by the parts `start` and `code`, so that other parts do not
 * wait for it.
 */
const getOneLine = () => (oneLine ??= buildOneLine());

const measureCode = async (browser) => {
  const rows = {};
  const { address, close } = await serve(getOneLine());
  for (const file of benchFiles('app')) {
    const { title, limit, time } = await runInPage(browser, address, file);
    // Rows are keyed by title, so two benchmarks with the same title would leave only the later
    // one in the table.
    rows[title] = { ms: Math.round(time * 100) / 100, 'at most': limit };
  }
  close();
  return rows;
};

const MAX_FIRST_SCREEN_KB = 275;

const compareStarts = async (browser) => {
  const pages = [
    { name: 'one line of text', folder: getOneLine(), ready: '[data-testid=line]' },
    { name: 'Norvane', folder: app, ready: '[role=button]' },
  ];
  const rows = await compare(browser, pages);
  console.table(rows);
  // The size does not depend on the speed of the machine, so its limit is not scaled. This
  // function returns no rows, which makes the main loop skip the scaling and the report.
  if (rows.Norvane['packed kB'] <= MAX_FIRST_SCREEN_KB) return;
  console.error(`The first screen may load at most ${MAX_FIRST_SCREEN_KB} kB`);
  process.exitCode = 1;
};

/**
 * The keys are the names accepted on the command line. Without arguments, all parts run in this
 * order. The journeys also receive `measureMachine`, with which they can add samples of the
 * machine's speed while they run.
 */
const parts = {
  start: compareStarts,
  'next-start': withApp(measureNextStart),
  pass: withApp(measurePass),
  trips: withApp(measureTrips),
  flights: withApp(measureFlights),
  profile: withApp(measureProfile),
  code: measureCode,
  booking: (_browser, measureMachine) => measureJourney('e2e/one-app.spec.ts', app, measureMachine),
  'travel-day': (_browser, measureMachine) =>
    measureJourney('e2e/day-of-travel.spec.ts', app, measureMachine),
};
const selectedParts = process.argv.slice(2);
const unknownParts = selectedParts.filter((name) => !parts[name]);
if (unknownParts.length > 0) {
  console.error(
    `Unknown: ${unknownParts.join(', ')}. The parts are ${Object.keys(parts).join(', ')}.`,
  );
  // Exits before the backend and the browser are started, so there is nothing to stop yet.
  process.exit(1);
}

/**
 * The port must match AIRLINE and the address in watchFirstScreen.
 */
const airline = start('tsx', ['backend/index.ts'], { env: { PORT: '4019' }, stdio: 'ignore' });
const browser = await launchBrowser();
try {
  for (const name of selectedParts.length > 0 ? selectedParts : Object.keys(parts)) {
    // The speed is sampled before and after each part, since other programs may change it
    // meanwhile. Samples of 1.2 and 1.6 give a slowness of 1.4.
    const slownessValues = [];
    const measureMachine = async () => slownessValues.push(await measureSlowness(browser));
    await measureMachine();
    const rows = await parts[name](browser, measureMachine);
    if (!rows) continue;
    await measureMachine();
    const slowness = slownessValues.reduce((sum, value) => sum + value) / slownessValues.length;
    console.log(
      `The limits are multiplied by ${slowness.toFixed(1)}, because of the speed of this machine:`,
    );
    report(scaleLimits(rows, slowness));
  }
} finally {
  // Runs even if a part throws, so that no browser or backend is left behind.
  await browser.close();
  stop(airline);
}

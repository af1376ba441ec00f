// npm start               builds the app for browsers, and serves it with the local airline
// npm start -- --live     reloads app and airline when a file changes, and lists all screens
// npm start -- --phone    the same for a phone or a simulator
import { once } from 'node:events';
import { createRequire } from 'node:module';

import { buildPage } from './build.mjs';
import { isPortTaken, serve } from './serve.mjs';
import { END_SIGNALS, installPackages, start, stop } from './setup.mjs';

const PORT = process.env.PORT ?? '8080';
const AIRLINE_PORT = process.env.AIRLINE_PORT ?? '4010';
const AIRLINE_SETTINGS = { PORT: AIRLINE_PORT, AIRLINE_FILE: 'dist/airline.json' };
const isForPhones = process.argv.includes('--phone');
const isLive = process.argv.includes('--live');

const getAirlineUrl = (host) => `http://${host}:${AIRLINE_PORT}`;

const checkPort = async (port, variable) => {
  const isPort = /^\d+$/.test(port) && port > 0 && port < 65_536;
  if (isPort && !(await isPortTaken(port))) return;
  const problem = isPort ? `Port ${port} is taken.` : `${variable} is "${port}", which is no port.`;
  console.error(
    `${problem} Set ${variable} to another one, such as ${isPort ? +port + 10 : 8090}.`,
  );
  process.exit(1);
};

const programs = [];

const exit = (code) => {
  programs.forEach(stop);
  process.exit(code ?? 0);
};

const exitTogether = (program) => {
  if (!programs.length) for (const signal of END_SIGNALS) process.on(signal, () => exit());
  programs.push(program);
  program.on('exit', exit);
};

/** Expo watches the app. tsx watches the airline, with the texts and data that it reads. */
const startLive = (options, host, airlineUrl) => {
  const watchOptions = ['--clear-screen=false', '--include', 'app/static/**/*.json'];
  exitTogether(
    start('tsx', ['watch', ...watchOptions, 'backend/index.ts'], {
      env: { ...AIRLINE_SETTINGS, HOST: host },
      stdio: ['ignore', 'ignore', 'inherit'],
    }),
  );
  const port = process.env.PORT ? ['--port', process.env.PORT] : [];
  // Expo would exit on a machine where it cannot open a browser.
  const env = { EXPO_OFFLINE: '1', EXPO_PUBLIC_AIRLINE_URL: airlineUrl, BROWSER: 'none' };
  exitTogether(start('expo', ['start', ...options, ...port], { env }));
};

const startForPhones = async () => {
  // Expo takes the same address for its code, so a phone reaches both or neither.
  const { lanNetwork } = createRequire(import.meta.url)('lan-network');
  const { address } = await lanNetwork();
  const airlineUrl = getAirlineUrl(address);
  console.log(`
  On a phone in the same network, install "Expo Go" and scan the code below.
  If Expo Go does not support this version of Expo, as often on iPhones, install the app itself on a phone that is
  connected by cable. Run in a second terminal: npx expo run:ios --device (needs Xcode), or npx expo run:android.
  The local airline can be reached from this network, at ${airlineUrl}.
`);
  startLive(['--lan'], '0.0.0.0', airlineUrl);
};

const startBuild = async () => {
  await checkPort(PORT, 'PORT');
  await serve(await buildPage(), Number(PORT), { airlineUrl: getAirlineUrl('localhost') });
  const airline = start('tsx', ['backend/index.ts'], {
    env: AIRLINE_SETTINGS,
    stdio: ['ignore', 'pipe', 'inherit'],
  });
  exitTogether(airline);
  // The airline's first output says that it is ready.
  await once(airline.stdout, 'data');
  console.log(`
  Norvane is at http://localhost:${PORT}
  Demo travelers and codes: ${getAirlineUrl('localhost')}
  To reload the code when you change it: npm start -- --live, on a phone: npm start -- --phone
  Press Ctrl+C to stop.
`);
};

await installPackages();
await checkPort(AIRLINE_PORT, 'AIRLINE_PORT');
if (isForPhones) await startForPhones();
else if (isLive) startLive(['--web', '--localhost'], '127.0.0.1', getAirlineUrl('localhost'));
else await startBuild();

// npm start               the app in the browser, with the local airline behind it
// npm start -- --live     the same with live changes to the code, and a list of all screens
// npm start -- --phone    the same for a phone or a simulator
import { once } from 'node:events';
import { networkInterfaces } from 'node:os';

import { serve } from './serve.mjs';
import { buildPage, installPackages, start } from './setup.mjs';

const AIRLINE_PORT = process.env.AIRLINE_PORT ?? '4010';
/** What people do at the local airline is still there at the next start. */
const AIRLINE = { PORT: AIRLINE_PORT, AIRLINE_FILE: 'dist/airline.json' };
const isForPhones = process.argv.includes('--phone');
const isLive = process.argv.includes('--live');

await installPackages();

const running = [];
const stop = (code = 0) => {
  running.forEach((child) => child.kill('SIGTERM'));
  process.exit(code);
};
process.on('SIGINT', () => stop());
process.on('SIGTERM', () => stop());

const stopWith = (child) => {
  running.push(child);
  child.on('exit', (code) => stop(code ?? 0));
};

const getLocalIp = () =>
  Object.values(networkInterfaces())
    .flat()
    .find((address) => address?.family === 'IPv4' && !address.internal)?.address ?? 'localhost';

/** Where the airline answers, as another device or this one calls it. */
const getAirlineUrl = (computer) => `http://${computer}:${AIRLINE_PORT}`;

/** Expo follows changes to the app, and tsx those to the airline and to the texts and data that it reads. */
const startLive = (options, host, airlineAddress) => {
  const watched = ['--clear-screen=false', '--include', 'app/static/**/*.json'];
  const airline = start('tsx', ['watch', ...watched, 'backend/index.ts'], {
    env: { ...AIRLINE, HOST: host },
    stdio: ['ignore', 'ignore', 'inherit'],
  });
  const port = process.env.PORT ? ['--port', process.env.PORT] : [];
  // Where it can open no browser, Expo would end.
  const env = { EXPO_OFFLINE: '1', EXPO_PUBLIC_AIRLINE_URL: airlineAddress, BROWSER: 'none' };
  stopWith(airline);
  stopWith(start('expo', ['start', ...options, ...port], { env }));
};

if (isForPhones) {
  const address = getAirlineUrl(getLocalIp());
  console.log(`
  On a phone in the same network: install "Expo Go" and scan the code below.
  Where it is not for this version of Expo, as often on iPhones, a second terminal brings the app
  itself to a phone on a cable: npx expo run:ios --device (with Xcode), or npx expo run:android.
  The local airline is then open to that network, at ${address}.
`);
  startLive(['--lan'], '0.0.0.0', address);
} else if (isLive) {
  startLive(['--web', '--localhost'], '127.0.0.1', getAirlineUrl('localhost'));
} else {
  const port = Number(process.env.PORT ?? 8080);
  try {
    await serve(buildPage(), port, { airlineAddress: getAirlineUrl('localhost') });
  } catch (error) {
    console.error(`Port ${port} is taken (${error.code}). Choose another one: PORT=8090 npm start`);
    stop(1);
  }
  const airline = start('tsx', ['backend/index.ts'], {
    env: AIRLINE,
    stdio: ['ignore', 'pipe', 'inherit'],
  });
  stopWith(airline);
  // Its first word is that it answers.
  await once(airline.stdout, 'data');
  console.log(`
  Norvane is at http://localhost:${port}
  Demo travellers and codes: ${getAirlineUrl('localhost')}
  To change the code live: npm start -- --live, on a phone: npm start -- --phone
  Ctrl-C ends it.
`);
}

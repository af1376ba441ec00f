// npm start               the app in the browser, with the local airline behind it
// npm start -- --live     the same with live changes to the code, and a list of all screens
// npm start -- --phone    the same for a phone or a simulator
import { once } from 'node:events';
import { networkInterfaces } from 'node:os';

import { serve } from './serve.mjs';
import { buildPage, installPackages, start } from './setup.mjs';

const AIRLINE_PORT = '4010';
/** What people do at the local airline is still there at the next start. */
const AIRLINE = { PORT: AIRLINE_PORT, AIRLINE_FILE: 'dist/airline.json' };
const isForPhones = process.argv.includes('--phone');
const isLive = process.argv.includes('--live');

installPackages();

const running = [];
const stop = (code = 0) => {
  running.forEach((child) => child.kill('SIGTERM'));
  process.exit(code);
};
process.on('SIGINT', () => stop());
process.on('SIGTERM', () => stop());

const keep = (child) => {
  running.push(child);
  child.on('exit', (code) => stop(code ?? 0));
};

const ownAddress = () =>
  Object.values(networkInterfaces())
    .flat()
    .find((address) => address?.family === 'IPv4' && !address.internal)?.address ?? 'localhost';

if (isForPhones) {
  console.log(`
  On an iPhone or Android phone in the same network: install "Expo Go" and scan the code below.
  The local airline is then open to that network, at http://${ownAddress()}:${AIRLINE_PORT}.
`);
  keep(start('tsx', ['backend/index.ts'], { env: { ...AIRLINE, HOST: '0.0.0.0' } }));
  keep(start('expo', ['start', '--lan'], { env: { EXPO_OFFLINE: '1' } }));
} else if (isLive) {
  keep(
    start('tsx', ['backend/index.ts'], { env: AIRLINE, stdio: ['ignore', 'ignore', 'inherit'] }),
  );
  const port = process.env.PORT ? ['--port', process.env.PORT] : [];
  keep(start('expo', ['start', '--web', '--localhost', ...port], { env: { EXPO_OFFLINE: '1' } }));
} else {
  const port = Number(process.env.PORT ?? 8080);
  try {
    await serve(buildPage(), port);
  } catch (error) {
    console.error(`Port ${port} is taken (${error.code}). Choose another one: PORT=8090 npm start`);
    stop(1);
  }
  const airline = start('tsx', ['backend/index.ts'], {
    env: AIRLINE,
    stdio: ['ignore', 'pipe', 'inherit'],
  });
  keep(airline);
  // Its first word is that it answers.
  await once(airline.stdout, 'data');
  console.log(`
  Norvane is at http://localhost:${port}
  Demo travellers and codes: http://localhost:${AIRLINE_PORT}
  To change the code live: npm start -- --live, on a phone: npm start -- --phone
  Ctrl-C ends it.
`);
}

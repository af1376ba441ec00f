import { createAirline } from './airline';

const port = Number(process.env.PORT ?? 4010);
const host = process.env.HOST ?? '127.0.0.1';

const airline = createAirline({ file: process.env.AIRLINE_FILE });

for (const signal of ['SIGINT', 'SIGTERM'] as const) {
  process.once(signal, () => void airline.close().finally(() => process.exit()));
}

airline
  .listen(port, host)
  .then((address) => console.log(`Norvane's local airline answers at ${address}`))
  .catch((error: Error) => {
    console.error(`The local airline cannot start: ${error.message}`);
    process.exitCode = 1;
  });

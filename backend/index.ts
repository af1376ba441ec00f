import { createAirline } from './airline';

const port = Number(process.env.PORT ?? 4010);
const host = process.env.HOST ?? '127.0.0.1';

const airline = createAirline({ file: process.env.AIRLINE_FILE });

for (const signal of ['SIGINT', 'SIGTERM'] as const) {
  // The process exits even if closing fails.
  process.once(signal, () => void airline.close().finally(() => process.exit()));
}

airline
  .listen(port, host)
  .then((address) => console.log(`Norvane's local airline answers at ${address}`))
  .catch(({ code, message }: NodeJS.ErrnoException) => {
    const isTaken = code === 'EADDRINUSE';
    const reason = isTaken
      ? `port ${port} is taken, perhaps by another npm start. Choose another one: AIRLINE_PORT=4011 npm start`
      : message;
    console.error(`The local airline cannot start: ${reason}`);
    // Unlike process.exit, this lets pending output finish.
    process.exitCode = 1;
  });

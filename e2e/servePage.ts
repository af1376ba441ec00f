import { serve } from '../scripts/serve.mjs';

/** Serves the build once for all tests, so that each file is compressed only once. */
export default async () => {
  const page = process.env.NORVANE_PAGE;
  if (!page) throw new Error('Run journeys by npm test -- e2e/NAME.spec.ts: it builds the page');
  const server = await serve(page);
  process.env.NORVANE_ADDRESS = server.address;
  return server.close;
};

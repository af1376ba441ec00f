import { setTimeout as wait } from 'node:timers/promises';
import { type Answer, Refusal } from './server/answers';
import type { Call } from './server/call';
import { tripUnknown } from './trips/tripBook';

const SLOW_ANSWER_IN_MS = 15_000;

interface Fault {
  about: string;
  happen: () => Answer | Promise<Answer>;
}

/** Reservation codes that make any look-up fail, whatever the last name. */
export const FAULT_CODES: Record<string, Fault> = {
  LENTOS: {
    about: 'The answer takes 15 seconds, and then the reservation is unknown',
    async happen() {
      await wait(SLOW_ANSWER_IN_MS);
      throw tripUnknown();
    },
  },
  CORTES: { about: 'The connection is cut', happen: () => ({ isCut: true }) },
  ILEGIB: {
    about: 'The answer cannot be read',
    happen: () => ({
      text: '{"_collection":[{"pnr":',
      headers: { 'content-type': 'application/json' },
    }),
  },
  FALLAS: {
    about: 'The server fails',
    happen() {
      throw new Refusal(500, '22111399', 'The reservation system is down.', 'RETRY');
    },
  },
};

/** Answers in place of the endpoint when the request names one of the codes. */
export function provokedFault({ headers, query }: Call): Promise<Answer> | undefined {
  const named = /reservation="?(\w{6})/.exec(headers['x-qv-user-auth'] ?? '')?.[1];
  const fault = FAULT_CODES[(named ?? query.get('pnr') ?? '').toUpperCase()];
  return fault && Promise.resolve().then(fault.happen);
}

import { isRecord } from './http';

/** How the airline refuses the token of a member whose session has ended. */
const SESSION_OVER: readonly unknown[] = ['27531301', '27531201'];

const isSessionOver = (failure: unknown): boolean =>
  isRecord(failure) && SESSION_OVER.includes(String(failure.code));

/** Answers a token in the place of the refused one, or rejects with what the person is to be told. */
type Renewal = (refusedToken: string) => Promise<string>;

let renew: Renewal | undefined;
let getMember: () => unknown = () => undefined;

/** The store hands over how it signs a member in again. */
export const setSessionRenewal = (renewal: Renewal, whoIsSignedIn: () => unknown): void => {
  renew = renewal;
  getMember = whoIsSignedIn;
};

/** Sends a member's request, and once more with a new token when the session has ended meanwhile. */
export async function sendAsMember<Answer>(
  userToken: string,
  send: (userToken: string) => Promise<Answer>,
): Promise<Answer> {
  const member = getMember();
  try {
    return await send(userToken);
  } catch (failure) {
    // What one member has asked for never goes on in the name of the next.
    if (!renew || !isSessionOver(failure) || getMember() !== member) throw failure;
    return send(await renew(userToken));
  }
}

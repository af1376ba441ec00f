import { isRecord } from './http';

/** How the airline refuses the token of a member whose session has ended. */
export const SESSION_EXPIRED_CODES: readonly unknown[] = ['27531301', '27531201'];

const isSessionExpired = (failure: unknown): boolean =>
  isRecord(failure) && SESSION_EXPIRED_CODES.includes(String(failure.code));

/** Whether a member's request was turned away as their session is over, and there is no other one for it. */
export const isSessionLost = (failure: unknown): boolean =>
  isSessionExpired(failure) || (isRecord(failure) && failure.isSilent === true);

/** Answers a token in the place of the refused one, or rejects with what the person is to be told. */
type Renewal = (refusedToken: string) => Promise<string>;

let renew: Renewal | undefined;
let getMember: () => unknown = () => undefined;

/** The store hands over how it signs a member in again. */
export const setSessionRenewal = (renewal: Renewal, whoIsSignedIn: () => unknown): void => {
  renew = renewal;
  getMember = whoIsSignedIn;
};

/** By token: who was signed in when it was first used. */
const membersByToken = new Map<string, unknown>();

/** Whose a token is, also when somebody else is signed in by now: an order that costs nothing is sent again for minutes. */
const getTokenMember = (userToken: string): unknown => {
  const member = getMember();
  if (member && !membersByToken.has(userToken)) membersByToken.set(userToken, member);
  return membersByToken.get(userToken) ?? member;
};

/** Sends a member's request, and once more with a new token when the session has ended meanwhile. */
export async function sendAsMember<Answer>(
  userToken: string,
  send: (userToken: string) => Promise<Answer>,
): Promise<Answer> {
  const owner = getTokenMember(userToken);
  try {
    return await send(userToken);
  } catch (failure) {
    // What one member has asked for never goes on in the name of the next.
    if (!renew || !isSessionExpired(failure) || getMember() !== owner) throw failure;
    return send(await renew(userToken));
  }
}

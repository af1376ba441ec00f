import { isRecord } from './http';

export const SESSION_EXPIRED_CODES: readonly unknown[] = ['27531301', '27531201'];

const isSessionExpired = (failure: unknown): boolean =>
  isRecord(failure) && SESSION_EXPIRED_CODES.includes(String(failure.code));

/** True if a member's request has failed because the session is over and was not renewed. */
export const isSessionLost = (failure: unknown): boolean =>
  isSessionExpired(failure) || (isRecord(failure) && failure.isSilent === true);

type Renewal = (refusedToken: string) => Promise<string>;

let renew: Renewal | undefined;
let getMember: () => unknown = () => undefined;

/** Called at startup: the store signs the member in again, but services cannot import it. */
export const setSessionRenewal = (renewal: Renewal, getSignedInMember: () => unknown): void => {
  renew = renewal;
  getMember = getSignedInMember;
};

/** The member who was signed in when a token was first used. Keys are tokens. */
const membersByToken = new Map<string, unknown>();

/**
 * Returns the owner of a token, even if another member has signed in since. An order that costs
 * nothing may be repeated for minutes.
 */
const getTokenMember = (userToken: string): unknown => {
  const member = getMember();
  if (member && !membersByToken.has(userToken)) membersByToken.set(userToken, member);
  return membersByToken.get(userToken) ?? member;
};

/** Sends a member's request, and once more with a new token if the session has expired. */
export async function sendAsMember<Result>(
  userToken: string,
  send: (userToken: string) => Promise<Result>,
): Promise<Result> {
  const owner = getTokenMember(userToken);
  try {
    return await send(userToken);
  } catch (failure) {
    // A request of one member must never be repeated in the name of another.
    if (!renew || !isSessionExpired(failure) || getMember() !== owner) throw failure;
    return send(await renew(userToken));
  }
}

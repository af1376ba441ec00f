/** 'browserClosed': the browser was closed without a signed-in member. */
export type SessionEndReason = 'signedOut' | 'browserClosed' | 'expiredAtStart' | 'expiredInUse';

export interface SignOutFields {
  leavingMember?: string;
}

export interface SessionEndFields extends SignOutFields {
  end: Exclude<SessionEndReason, 'signedOut'>;
}

interface LeftByMember {
  leftBy?: string | null;
}

export const isOwnedByAnotherMember = ({ leftBy }: LeftByMember, member?: string | null): boolean =>
  Boolean(leftBy) && leftBy !== member;

/**
 * Stores the number of the signed-out member in `leftBy`. An item that already has an owner keeps
 * it.
 */
export const setLeftBy =
  ({ leavingMember }: SignOutFields) =>
  <Item extends LeftByMember>(item: Item): Item =>
    leavingMember && !item.leftBy ? { ...item, leftBy: leavingMember } : item;

/**
 * How a session ends: its member asks for it, the browser of a guest was closed, a start of the app finds it over, or it
 * ends by itself in the middle of use.
 */
export type SessionEndReason = 'asked' | 'closed' | 'atStart' | 'inUse';

/** What a sign-out tells of who leaves. */
export interface SignOutFields {
  /** The member's number. */
  leavingMember?: string;
}

/** The same of a session that has ended by itself. */
export interface SessionEndFields extends SignOutFields {
  end: Exclude<SessionEndReason, 'asked'>;
}

/** Something that a member may have left here unasked. */
interface LeftByMember {
  leftBy?: string | null;
}

/** Whether it waits for another member than this one. */
export const isOwnedByAnotherMember = ({ leftBy }: LeftByMember, member?: string | null): boolean =>
  Boolean(leftBy) && leftBy !== member;

/** Keeps in mind whose something is that a member leaves here unasked. What another one has left before stays theirs. */
export const setLeftBy =
  ({ leavingMember }: SignOutFields) =>
  <Item extends LeftByMember>(item: Item): Item =>
    leavingMember && !item.leftBy ? { ...item, leftBy: leavingMember } : item;

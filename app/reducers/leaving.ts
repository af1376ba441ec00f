/** What a sign-out tells of who leaves. */
export interface Leaving {
  /** The member's number. */
  leavingMember?: string;
  /** They never asked for it: what they were at stays, and waits for them. Without it all goes. */
  isAutomatic?: boolean;
  /** The trips of which the device is to hear nothing more. */
  followedPnrCodes?: readonly string[];
}

/** Keeps in mind whose something is that a member leaves here unasked. What another one has left before stays theirs. */
export const markLeft =
  ({ leavingMember }: Leaving) =>
  <Item extends { leftBy?: string }>(item: Item): Item =>
    leavingMember && !item.leftBy ? { ...item, leftBy: leavingMember } : item;

/** What a sign-out tells of who leaves. */
export interface Leaving {
  /** The member's number. */
  leavingMember?: string;
  /** They never asked for it: what they were at stays, and waits for them. Without it all goes. */
  isAutomatic?: boolean;
  /** The trips of which the device is to hear nothing more. */
  followedPnrCodes?: readonly string[];
}

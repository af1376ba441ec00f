/** What a sign-out tells of who leaves. */
export interface Leaving {
  /** The member's number. */
  leavingMember?: string;
  /** The trips that go with a member who never asked for it. Without it all go. */
  leavingPnrCodes?: readonly string[];
  /** The trips of which the device is to hear nothing more. */
  followedPnrCodes?: readonly string[];
}

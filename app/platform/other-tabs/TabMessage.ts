/**
 * The member has signed out, or was signed out unasked: by a start of the app long after, by another password, or by
 * another member who has signed in beside them. The device holds nothing more of their session by then.
 */
export type TabMessage = 'signed-out' | 'session-over';

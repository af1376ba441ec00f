/**
 * The member has signed out, or was signed out unasked: by a start of the app long after, or by another password. Or
 * another member has signed in beside them.
 */
export type TabNews = 'signed-out' | 'session-over' | 'next-member';

/** The member has signed out, or was signed out by a start of the app long after. */
export type TabNews = 'signed-out' | 'session-over';

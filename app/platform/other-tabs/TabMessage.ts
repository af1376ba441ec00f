/**
 * 'signed-out': the user has signed out. 'session-over': the session has ended in another way, for
 * example because the password has changed or another member has signed in. Either way, the
 * session's data is already deleted from the device.
 */
export type TabMessage = 'signed-out' | 'session-over';

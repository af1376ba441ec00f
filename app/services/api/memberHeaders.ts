import type { Headers } from '../headers';

/** Proves to the API which member asks. */
export const getDataEditionHeaders = (userToken?: string | null): Headers =>
  userToken ? { 'user-token': userToken } : {};

/** A booking cart belongs to whoever knows its id: its requests need no headers of their own. */
export const getBookingRequestsHeaders = (): Headers => ({});

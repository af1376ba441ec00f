import type { Headers } from '../headers';

export const getDataEditionHeaders = (userToken?: string | null): Headers =>
  userToken ? { 'user-token': userToken } : {};

/** The id of a booking cart is enough to use it, so its requests need no headers. */
export const getBookingRequestsHeaders = (): Headers => ({});

import { type FlowName, FlowNames } from './FlowNames';

const fromBooking: readonly FlowName[] = [
  FlowNames.CHECKIN_BAGGAGE_FROM_BOOKING,
  FlowNames.CHECKIN_EXTRAS_FROM_BOOKING,
  FlowNames.MANAGE_BAGGAGE_FROM_BOOKING,
  FlowNames.MANAGE_EXTRAS_FROM_BOOKING,
];

/**
 * True if the flow has begun on the confirmation of a booking, which closes together with the flow.
 */
export const isComingFromBookingFlow = (flow?: { readonly name: FlowName } | null): boolean =>
  !!flow && fromBooking.includes(flow.name);

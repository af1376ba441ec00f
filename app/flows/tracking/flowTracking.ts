import type { Flow } from '../engine/Flow';
import { type FlowName, FlowNames } from '../FlowNames';

type FlowType =
  | 'CHECKIN'
  | 'SKYTEAM_CHECKIN'
  | 'MANAGE_BOOKING'
  | 'MANAGE_BOOKING_BAGGAGE'
  | 'MANAGE_BOOKING_SEAT';

const flowTypes: Partial<Record<FlowName, FlowType>> = {
  CHECKIN: FlowNames.CHECKIN,
  CHECKIN_BAGGAGE: FlowNames.CHECKIN,
  CHECKIN_SEAT: FlowNames.CHECKIN,
  CHECKIN_BAGGAGE_FROM_BOOKING: FlowNames.CHECKIN,
  CHECKIN_EXTRAS_FROM_BOOKING: FlowNames.CHECKIN,
  SKYTEAM_CHECKIN: FlowNames.SKYTEAM_CHECKIN,
  MANAGE_BOOKING: FlowNames.MANAGE_BOOKING,
  MANAGE_BOOKING_BAGGAGE: FlowNames.MANAGE_BOOKING_BAGGAGE,
  MANAGE_BAGGAGE_FROM_BOOKING: FlowNames.MANAGE_BOOKING_BAGGAGE,
  MANAGE_BOOKING_SEAT: FlowNames.MANAGE_BOOKING_SEAT,
  // Analytics have always counted these extras with the seats.
  MANAGE_EXTRAS_FROM_BOOKING: FlowNames.MANAGE_BOOKING_SEAT,
};

export const getFlowType = (flow?: Pick<Flow, 'name'> | null): FlowType | undefined =>
  flow ? flowTypes[flow.name] : undefined;

const channels: Partial<Record<FlowType, string>> = {
  CHECKIN: 'Check-in',
  MANAGE_BOOKING: 'Manage',
  MANAGE_BOOKING_SEAT: 'Change seats',
  MANAGE_BOOKING_BAGGAGE: 'Add Bags',
};

export const getTrackingChannel = (flow: Pick<Flow, 'name'>): string | undefined => {
  const flowType = getFlowType(flow);
  return flowType && channels[flowType];
};

type Mark = '' | `-${string}`;

const pageNameMarks: Partial<Record<FlowType, readonly [before: Mark, after: Mark]>> = {
  CHECKIN: ['', '-cki'],
  MANAGE_BOOKING: ['-info-admin', '-myb'],
  MANAGE_BOOKING_SEAT: ['-seats', '-myb'],
  MANAGE_BOOKING_BAGGAGE: ['-bags', '-myb'],
};

export type StepName =
  | 'passengers'
  | 'attestation'
  | 'frequentFlyerNumber'
  | 'specialServices'
  | 'prohibited-items'
  | 'passenger-info'
  | 'seat'
  | 'baggage'
  | 'extras'
  | 'upgradeConfirmation'
  | 'review-and-pay'
  | 'payment-confirmation'
  | 'Sky Team Summary'
  | 'update'
  | 'boardingpass'
  | 'boardingpass-share'
  // Misspelled, but analytics have always counted it under this name.
  | 'upagrade-modal';

type MarkedStepName = StepName | `${StepName}-${string}`;

/** The name in the event of a reached step. One old step has another name there. */
export type ReachedStep = MarkedStepName | 'Passenger Information';

export const getFlowPageName = (
  pageName: StepName,
  flow?: Pick<Flow, 'name'> | null,
  isPaid = false,
): MarkedStepName => {
  const flowType = getFlowType(flow);
  const marks = flowType && pageNameMarks[flowType];
  return marks ? `${pageName}${marks[0]}${isPaid ? '-wpay' : ''}${marks[1]}` : pageName;
};

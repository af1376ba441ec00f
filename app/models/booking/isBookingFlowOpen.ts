interface Steps {
  /** How many screens of each booking step are open. */
  flowController: Record<number, number | undefined>;
}

/** Whether somebody is at a step of the booking. */
export const isBookingFlowOpen = ({ flowController }: Steps): boolean =>
  Object.values(flowController).some(Boolean);

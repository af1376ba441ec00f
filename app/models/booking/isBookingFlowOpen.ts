interface Steps {
  /** Number of open screens per booking step. */
  flowController: Record<number, number | undefined>;
}

export const isBookingFlowOpen = ({ flowController }: Steps): boolean =>
  Object.values(flowController).some(Boolean);

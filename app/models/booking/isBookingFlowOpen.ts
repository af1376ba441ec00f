interface Steps {
  flowController: Record<number, number | undefined>;
}

export const isBookingFlowOpen = ({ flowController }: Steps): boolean =>
  Object.values(flowController).some(Boolean);

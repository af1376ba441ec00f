export const OrderActionTypes = {
  /** The device was asked once more for what it has kept: another tab of the browser may have ordered something. */
  READ: 'ORDERS_READ',
  /** Somebody does not wait for the answer to a payment any longer. */
  UNWATCHED: 'ORDER_UNWATCHED',
  /** The airline has said what became of an order. */
  ANSWERED: 'ORDER_ANSWERED',
  /** Its receipt is on the way. */
  MAILED: 'ORDER_MAILED',
  /** Analytics, the personalisation service and the survey know of it. */
  REPORTED: 'ORDER_REPORTED',
  /** The device holds what it has changed. */
  SETTLED: 'ORDER_SETTLED',
  /** The person knows what became of it. */
  TOLD: 'ORDER_TOLD',
} as const;

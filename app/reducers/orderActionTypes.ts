export const OrderActionTypes = {
  /** The stored orders have been read again, because another browser tab may have added some. */
  READ: 'ORDERS_READ',
  /** The user no longer waits for the result of a payment. */
  UNWATCHED: 'ORDER_UNWATCHED',
  /** The result of an order is known. */
  ANSWERED: 'ORDER_ANSWERED',
  /** The receipt has been sent. */
  MAILED: 'ORDER_MAILED',
  /** The order has been reported to analytics, the personalization service and the survey. */
  REPORTED: 'ORDER_REPORTED',
  /** The device has loaded what the order has changed. */
  SETTLED: 'ORDER_SETTLED',
  /** The user has seen the result. */
  TOLD: 'ORDER_TOLD',
} as const;

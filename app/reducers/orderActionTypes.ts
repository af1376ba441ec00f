export const OrderActionTypes = {
  /** The stored orders have been read again, because another browser tab may have added some. */
  READ: 'ORDERS_READ',
  UNWATCHED: 'ORDER_UNWATCHED',
  /** The result of an order is known. */
  ANSWERED: 'ORDER_ANSWERED',
  MAILED: 'ORDER_MAILED',
  REPORTED: 'ORDER_REPORTED',
  /** The device has loaded what the order has changed. */
  SETTLED: 'ORDER_SETTLED',
  /** The user has seen the result. */
  TOLD: 'ORDER_TOLD',
  /** The user has read that a payment in a shop has arrived. */
  CASH_PAYMENT_TOLD: 'CASH_PAYMENT_TOLD',
} as const;

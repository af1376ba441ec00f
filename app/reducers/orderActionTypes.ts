export const OrderActionTypes = {
  /** The stored orders have been read again, because another browser tab may have added some. */
  MERGE_STORED: 'ORDERS_READ',
  MOVED_TO_BACKGROUND: 'ORDER_UNWATCHED',
  /** The result of an order is known. */
  RESOLVED: 'ORDER_ANSWERED',
  RECEIPT_SENT: 'ORDER_MAILED',
  REPORTED: 'ORDER_REPORTED',
  /** The device has loaded what the order has changed. */
  SYNCED: 'ORDER_SETTLED',
  /** The user has seen the result. */
  ACKNOWLEDGED: 'ORDER_TOLD',
  /** The user has read that a payment in a shop has arrived. */
  CASH_PAYMENT_TOLD: 'CASH_PAYMENT_TOLD',
} as const;

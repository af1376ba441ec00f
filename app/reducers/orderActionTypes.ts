export const OrderActionTypes = {
  /** The stored orders have been read again, because another browser tab may have added some. */
  MERGE_STORED: 'ORDERS_MERGE_STORED',
  /** The result of an order is known. */
  RESOLVED: 'ORDER_RESOLVED',
  UPDATED: 'ORDER_UPDATED',
  /** The user has seen the result. */
  ACKNOWLEDGED: 'ORDER_ACKNOWLEDGED',
  /** The user has read that a payment in a shop has arrived. */
  CASH_PAYMENT_TOLD: 'CASH_PAYMENT_TOLD',
} as const;

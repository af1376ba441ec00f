export const OrderActionTypes = {
  MERGE_STORED: 'ORDERS_MERGE_STORED',
  /** The result of an order is known. */
  RESOLVED: 'ORDER_RESOLVED',
  UPDATED: 'ORDER_UPDATED',
  ACKNOWLEDGED: 'ORDER_ACKNOWLEDGED',
  CASH_PAYMENT_TOLD: 'CASH_PAYMENT_TOLD',
} as const;

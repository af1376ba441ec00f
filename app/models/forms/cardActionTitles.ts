/**
 * Names the actions of adding, editing and removing a credit or gift card.
 */
export const CardActionTitles = {
  ADD_CREDIT_CARD: 'Add Credit Card',
  EDIT_CREDIT_CARD: 'Edit Credit Card',
  REMOVE_CREDIT_CARD: 'Remove Credit Card',
  ADD_GIFT_CARD: 'Add Gift Card',
  EDIT_GIFT_CARD: 'Edit Gift Card',
  REMOVE_GIFT_CARD: 'Remove Gift Card',
} as const;

import type { ScreenTable } from './ScreenTable';

export const paymentScreens = {
  MY_TRIPS_CHECK_IN_CHECKOUT: () => import('#/pages/payment/checkout/Checkout'),
  MY_TRIPS_CHECK_IN_CHECKOUT_PAYMENT_CONFIRMATION: () =>
    import('#/pages/payment/confirmation/PaymentConfirmation'),
  PAYMENT_DETAILS: () => import('#/pages/payment/details/PaymentDetails'),
  SHOPPING_CART: () => import('#/pages/payment/shopping-cart/ShoppingCart'),
  SHOPPING_CART_ON_HOLD: () => import('#/pages/payment/hold-cart/HoldCart'),
} satisfies ScreenTable;

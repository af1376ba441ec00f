import type { ScreenTable } from './ScreenTable';

export const paymentScreens = {
  MY_TRIPS_CHECK_IN_CHECKOUT: () => import('#/pages/payment/checkout'),
  MY_TRIPS_CHECK_IN_CHECKOUT_PAYMENT_CONFIRMATION: () => import('#/pages/payment/confirmation'),
  PAYMENT_DETAILS: () => import('#/pages/payment/details'),
  SHOPPING_CART: () => import('#/pages/payment/shopping-cart'),
  SHOPPING_CART_ON_HOLD: () => import('#/pages/payment/hold-cart'),
} satisfies ScreenTable;

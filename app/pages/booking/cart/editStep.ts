import { NavigationService } from '#/config/NavigationService';
import type { PropsOf } from '#/config/ScreenProps';

import { openAside, STEPS_ASIDE } from '../shared/openAside';

type Cart = PropsOf<'BOOKING_BOOKING_CART'>;

export type EditedPlace = 1 | 2 | 3 | 4 | 5;

const isOverCart = (place: EditedPlace): place is keyof typeof STEPS_ASIDE => place in STEPS_ASIDE;

export const closeAndGoBack = async ({ componentId, goBack }: Cart, place: number) => {
  await NavigationService.dismissModal(componentId);
  goBack(place);
};

/** Answers what changes a step of the booking: nothing for one that is yet to come. */
export const editStep = (cart: Cart, place: EditedPlace) => {
  if (place >= cart.currentBookingFlowIndex) return undefined;
  return () => (isOverCart(place) ? openAside(place) : closeAndGoBack(cart, place));
};

import { Text, useTexts } from '#/components/text';
import type { BookingShoppingCartUIModel } from '#/models/booking/BookingShoppingCartUIModel';
import { isInsurable } from '#/models/rules/insurable';

/** Whom the insurance leaves out, such as a baby. */
export const Uninsurable = ({ cart }: { cart: BookingShoppingCartUIModel }) => {
  const t = useTexts();
  const names = (cart.getTravelersCollection() ?? [])
    .filter((traveler) => !isInsurable(traveler))
    .map((traveler) => traveler.getTravelerName())
    .join(', ');
  return names && <Text>{t('NATIVE_BOOKING_INSURANCE_UNINSURABLE', { names })}</Text>;
};

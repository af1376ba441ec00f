import { Text, useTranslations } from '#/components/text';
import { hasAllBridgePasses } from '#/models/booking/bridgePasses';
import type { BookingShoppingCartUIModel } from '#/models/booking/BookingShoppingCartUIModel';
import type { Leg } from '#/models/booking/Leg';

interface Props {
  cart: BookingShoppingCartUIModel;
  leg: Leg;
  legIndex: number;
}

/** Explains the time beside TJX, which is that at the airport unless the leg includes the walk. */
export const BridgeTimesNote = ({ cart, leg, legIndex }: Props) => {
  const t = useTranslations();
  return (
    hasAllBridgePasses(cart, legIndex) &&
    !leg.includesTJXSegment() && (
      <Text variant="caption" tone="secondary">
        {t('NATIVE_BOOKING_BRIDGE_TIMES')}
      </Text>
    )
  );
};

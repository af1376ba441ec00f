import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import Card from '#/components/layout/card/Card';
import { softShadow } from '#/components/layout/card/softShadow';
import { PriceRow } from '#/components/step';
import { Text, useTranslations } from '#/components/text';
import { formatDateMedium } from '#/config/dates';
import { colors } from '#/config/theme';
import { formatLegRoute } from '#/models/booking/bridgePasses';
import type { BookingShoppingCartUIModel } from '#/models/booking/BookingShoppingCartUIModel';
import type { RootState } from '#/store/asyncActions';
import { useConfig } from '#/store/storeHooks';

import { BookingPriceBreakdown } from '../shared/purchase/BookingPriceBreakdown';

export const PurchaseSummary = memo(({ cart }: { cart: BookingShoppingCartUIModel }) => {
  const t = useTranslations();
  const { language } = useConfig();
  const legs = cart.fareChoices?.getAllSegments() ?? [];
  const installmentFee = useSelector(({ booking }: RootState) => booking.MSIdetails?.total);
  const cashFee = useSelector(({ booking }: RootState) => booking.cashFeeCharge?.cashFeeCharge);
  const fareLockPrice = cart.isFareLockOfferSelected ? cart.getFareLockPrice() : null;
  return (
    <Card padding={16} style={[softShadow, styles.card]}>
      {legs.map((segments, index) => (
        <View key={index} style={styles.leg}>
          <Text variant="title">{formatLegRoute(cart, index)}</Text>
          <Text>{formatDateMedium(segments[0]?.departureDateTime ?? undefined, language)}</Text>
        </View>
      ))}
      <Text tone="secondary">
        {cart
          .getTravelersCollection()
          ?.map((traveler) => traveler.getTravelerName())
          .join(', ')}
      </Text>
      <View style={styles.prices}>
        <BookingPriceBreakdown cart={cart} fees={{ plan: installmentFee, cash: cashFee }} />
      </View>
      {fareLockPrice && (
        <>
          <Text variant="caption" tone="secondary">
            {t('NATIVE_BOOKING_PAYMENT_HELD_TERMS')}
          </Text>
          <PriceRow
            {...fareLockPrice}
            alwaysShowsCents
            title={t('NATIVE_BKN_FLOCK_CART_AMOUNT_PER_LOCK')}
          />
        </>
      )}
    </Card>
  );
});

const styles = StyleSheet.create({
  card: { gap: 8 },
  leg: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'space-between',
    columnGap: 12,
  },
  prices: {
    paddingTop: 8,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: colors.GREY_LIGHT_EXTRA,
  },
});

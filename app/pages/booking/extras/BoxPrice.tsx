import { StyleSheet, View } from 'react-native';

import { PriceUnit } from '#/components/extras/PriceUnit';
import { Former, Text, useTexts } from '#/components/text';
import { MessageFormat } from '#/config/MessageFormat';
import { type BookingAncillaryOffer, productOf } from '#/models/booking/bookingOffers';
import type { BookingShoppingCartUIModel } from '#/models/booking/BookingShoppingCartUIModel';

import {
  type BookingAncillaryBoxTypeEnum,
  getBoxPrice,
  getPriceOfParts,
  hasSeveralPrices,
  isSoldPerLeg,
} from './boxes';

interface Props {
  offer: BookingAncillaryOffer;
  cart: BookingShoppingCartUIModel;
  type?: BookingAncillaryBoxTypeEnum;
}

/** With which price the offer begins. */
export const BoxPrice = ({ offer, cart, type }: Props) => {
  const t = useTexts();
  const price = getBoxPrice(offer, type);
  const priceOfParts = getPriceOfParts(offer, cart);
  if (price === 0) return null;
  return (
    <View style={styles.price}>
      {priceOfParts > price && <Former>{MessageFormat.formatCurrency(priceOfParts)}</Former>}
      <Text variant="figure">
        {hasSeveralPrices(offer, type) && (
          <Text variant="caption" tone="quiet">
            {`${t('NATIVE_BOOKING_ANCILLARY_PRICE_FROM')} `}
          </Text>
        )}
        {`${MessageFormat.formatCurrency(price)} `}
        <Text variant="caption">{offer.getCurrencyCode()}</Text>
      </Text>
      <Text variant="caption" style={styles.unit}>
        <PriceUnit product={productOf(offer)} isPerLeg={isSoldPerLeg(offer, cart)} />
      </Text>
    </View>
  );
};

const styles = StyleSheet.create({
  price: { flexShrink: 1, alignItems: 'flex-end', marginLeft: 'auto' },
  // In a narrow box it takes two lines.
  unit: { textAlign: 'right' },
});

import { StyleSheet, View } from 'react-native';

import { PriceUnit } from '#/components/extras/PriceUnit';
import { StrikethroughText, Text, useTranslations } from '#/components/text';
import { MessageFormat } from '#/config/MessageFormat';
import { type BookingAncillaryOffer, getOfferProduct } from '#/models/booking/bookingOffers';
import type { BookingShoppingCartUIModel } from '#/models/booking/BookingShoppingCartUIModel';

import {
  type BookingAncillaryBoxTypeEnum,
  getBoxPrice,
  getKitPartsPrice,
  hasSeveralPrices,
  isSoldPerLeg,
} from './ancillaryBoxes';

interface Props {
  offer: BookingAncillaryOffer;
  cart: BookingShoppingCartUIModel;
  type?: BookingAncillaryBoxTypeEnum;
}

export const BoxPrice = ({ offer, cart, type }: Props) => {
  const t = useTranslations();
  const price = getBoxPrice(offer, type);
  const priceOfParts = getKitPartsPrice(offer, cart);
  if (price === 0) return null;
  return (
    <View style={styles.price}>
      {priceOfParts > price && (
        <StrikethroughText>{MessageFormat.formatCurrency(priceOfParts)}</StrikethroughText>
      )}
      <Text variant="figure">
        {hasSeveralPrices(offer, type) && (
          <Text variant="caption" tone="secondary">
            {`${t('NATIVE_BOOKING_ANCILLARY_PRICE_FROM')} `}
          </Text>
        )}
        {`${MessageFormat.formatCurrency(price)} `}
        <Text variant="caption">{offer.getCurrencyCode()}</Text>
      </Text>
      <Text variant="caption" style={styles.unit}>
        <PriceUnit product={getOfferProduct(offer)} isPerLeg={isSoldPerLeg(offer, cart)} />
      </Text>
    </View>
  );
};

const styles = StyleSheet.create({
  price: { flexShrink: 1, alignItems: 'flex-end', marginLeft: 'auto' },
  unit: { textAlign: 'right' },
});

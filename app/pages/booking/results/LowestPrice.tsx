import { createContext, memo, useContext } from 'react';
import { StyleSheet, View } from 'react-native';

import { Former, Text, useTexts } from '#/components/text';
import { MessageFormat } from '#/config/MessageFormat';
import type { FareType } from '#/models/booking/fareTypes';
import type { Leg } from '#/models/booking/Leg';

import { generateTitles } from '../shared/fares';
import { type Buyer, getMinimumPriceFareForLeg, getPrice, isWished } from './fares';

export interface ShownPrices {
  buyer: Buyer;
  /** The fares that somebody would like to see first. */
  wished?: readonly FareType[];
  /** They hold the airport fee. */
  withFee: boolean;
  /** There is a fee, and they leave it out. */
  showTUATag?: boolean;
}

/** Which prices the cards show. With another kind only these are rendered again, not the cards around them. */
export const PricesContext = createContext<ShownPrices>({
  buyer: { seats: 1, isFlexible: false },
  withFee: true,
});

/** What the flight costs at least. */
export const LowestPrice = memo(({ leg }: { leg: Leg }) => {
  const t = useTexts();
  const { buyer, wished, withFee, showTUATag } = useContext(PricesContext);
  const lowest = getMinimumPriceFareForLeg(leg, buyer, wished);
  const price = getPrice(lowest, withFee);
  if (!lowest || price === null) {
    return <Text tone="quiet">{t('NATIVE_BRANDED_FARE_CARD_UNAVAILABLE')}</Text>;
  }
  const { originalPrice, currency } = lowest.estimate ?? {};
  const fare = { fareType: lowest.fareType ?? '', segments: leg.segments?.collection ?? [] };
  return (
    <View style={styles.price}>
      {originalPrice && withFee ? (
        <Former>{MessageFormat.formatCurrency(originalPrice)}</Former>
      ) : null}
      <Text variant="time">{MessageFormat.formatCurrency(price)}</Text>
      {isWished(lowest, wished) && (
        <Text variant="caption" style={styles.name}>
          {generateTitles(fare).cartTitle}
        </Text>
      )}
      <Text variant="caption" tone="quiet">
        {t('NATIVE_BOOKING_RESULT_PER_ADULT', { currency: currency?.currencyCode ?? '' })}
      </Text>
      {showTUATag && (
        <Text variant="caption" tone="late" style={styles.name}>
          {t('NATIVE_BOOKING_RESULT_WITHOUT_FEE')}
        </Text>
      )}
    </View>
  );
});

const styles = StyleSheet.create({
  price: { alignItems: 'flex-end', maxWidth: '45%' },
  name: { textAlign: 'right' },
});

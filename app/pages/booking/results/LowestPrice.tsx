import { createContext, memo, useContext } from 'react';
import { StyleSheet, View } from 'react-native';

import { StrikethroughText, Text, useTranslations } from '#/components/text';
import { MessageFormat } from '#/config/MessageFormat';
import type { FareType } from '#/models/booking/fareTypes';
import type { Leg } from '#/models/booking/Leg';

import { generateTitles, getEstimatedPrice } from '../shared/fares';
import { type FareCriteria, getMinimumPriceFareForLeg, isPreferredFare } from './fares';

export interface PriceDisplayOptions {
  fareCriteria: FareCriteria;
  preferredFareTypes?: readonly FareType[];
  withFee: boolean;
  /** There is an airport fee that the prices do not include. */
  showTUATag?: boolean;
}

/** A context, so that a change renders only the prices again, not the cards around them. */
export const PricesContext = createContext<PriceDisplayOptions>({
  fareCriteria: { seats: 1, isFlexible: false },
  withFee: true,
});

export const LowestPrice = memo(({ leg }: { leg: Leg }) => {
  const t = useTranslations();
  const { fareCriteria, preferredFareTypes, withFee, showTUATag } = useContext(PricesContext);
  const lowest = getMinimumPriceFareForLeg(leg, fareCriteria, preferredFareTypes);
  const price = getEstimatedPrice(lowest, withFee);
  if (!lowest || price === null) {
    return <Text tone="secondary">{t('NATIVE_BRANDED_FARE_CARD_UNAVAILABLE')}</Text>;
  }
  const { originalPrice, currency } = lowest.estimate ?? {};
  const fare = { fareType: lowest.fareType ?? '', segments: leg.segments?.collection ?? [] };
  return (
    <View style={styles.price}>
      {originalPrice && withFee ? (
        <StrikethroughText>{MessageFormat.formatCurrency(originalPrice)}</StrikethroughText>
      ) : null}
      <Text variant="time">{MessageFormat.formatCurrency(price)}</Text>
      {isPreferredFare(lowest, preferredFareTypes) && (
        <Text variant="caption" style={styles.name}>
          {generateTitles(fare).cartTitle}
        </Text>
      )}
      <Text variant="caption" tone="secondary">
        {t('NATIVE_BOOKING_RESULT_PER_ADULT', { currency: currency?.currencyCode ?? '' })}
      </Text>
      {showTUATag && (
        <Text variant="caption" tone="warning" style={styles.name}>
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

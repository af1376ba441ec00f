import { StyleSheet } from 'react-native';

import { Touchable } from '#/components/controls/touchable';
import { Text, useTexts } from '#/components/text';
import { MessageFormat } from '#/config/MessageFormat';
import { BrandedFareTitles } from '#/models/booking/brandedFareLooks';
import type { Leg } from '#/models/booking/Leg';
import type { LegFareEstimate } from '#/models/booking/LegFareEstimate';

import { getFaresOnSale, getPrice } from './fares';

interface Props {
  leg: Leg;
  seats: number;
  showTUAPrice: boolean;
  selectedLegFare?: LegFareEstimate | null;
  selectFare: (fare: LegFareEstimate | null) => void;
}

export const PlainFares = ({ leg, seats, showTUAPrice, selectedLegFare, selectFare }: Props) => {
  const t = useTexts();
  return getFaresOnSale(leg, seats).map((fare) => (
    <Touchable
      key={fare.fareType}
      aria-checked={selectedLegFare === fare}
      role="radio"
      onPress={() => selectFare(fare)}
      style={styles.row}
    >
      <Text variant={selectedLegFare === fare ? 'strong' : 'body'}>
        {t(BrandedFareTitles[fare.fareType ?? ''] ?? 'NATIVE_FARE_TITLE')}
      </Text>
      <Text variant="figure">{MessageFormat.formatCurrency(getPrice(fare, showTUAPrice))}</Text>
    </Touchable>
  ));
};

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: 44,
  },
});

import { StyleSheet } from 'react-native';

import { Touchable } from '#/components/controls/touchable';
import { Card } from '#/components/layout/card';
import { Text, useTexts } from '#/components/text';
import { handleFormat } from '#/config/dates';
import { getTextHoursMinutes } from '#/config/dates/formatTimes';
import { MessageFormat } from '#/config/MessageFormat';
import { BrandedFareTitles } from '#/models/booking/brandedFareLooks';
import type { Leg } from '#/models/booking/Leg';
import { useConfig } from '#/store/storeHooks';

import {
  countSeats,
  getFaresOnSale,
  getLegKey,
  getMinimumPriceFareForLeg,
  getPrice,
} from './fares';
import { getLegFacts } from './legFacts';
import type { useChoice } from './useChoice';

interface Props {
  legs: readonly Leg[];
  travelers: string;
  choice: ReturnType<typeof useChoice>;
}

export const FlightList = ({ legs, travelers, choice }: Props) => {
  const t = useTexts();
  const market = useConfig();
  const seats = countSeats(travelers);
  const write = (price: number | null) => MessageFormat.formatCurrency(price);
  return legs.map((leg) => {
    const facts = getLegFacts(leg);
    const key = getLegKey(leg);
    const time = (date: string) => handleFormat({ date, ...market });
    return (
      <Card key={key} padding={16}>
        <Touchable onPress={() => choice.pressLeg(leg)} style={styles.row}>
          <Text variant="title">{`${time(facts.departsAt)} – ${time(facts.arrivesAt)}`}</Text>
          <Text variant="title">
            {write(getPrice(getMinimumPriceFareForLeg(leg, seats), true))}
          </Text>
        </Touchable>
        <Text variant="caption" tone="quiet">
          {getTextHoursMinutes(facts.travelMinutes)}
        </Text>
        {choice.openLeg === leg &&
          getFaresOnSale(leg, seats).map((legFare) => (
            <Touchable
              key={legFare.fareType}
              aria-checked={choice.picked?.legFare === legFare}
              role="radio"
              onPress={() => choice.pickFare(legFare)}
              style={styles.row}
            >
              <Text>{t(BrandedFareTitles[legFare.fareType ?? ''] ?? 'NATIVE_FARE_TITLE')}</Text>
              <Text variant="figure">{write(getPrice(legFare, true))}</Text>
            </Touchable>
          ))}
      </Card>
    );
  });
};

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: 44,
  },
});

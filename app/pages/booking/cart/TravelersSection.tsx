import { StyleSheet, View } from 'react-native';

import { flexWithMinTextWidth } from '#/components/layout/flexWithMinTextWidth';
import { PASSENGER_COUNT_TEXTS } from '#/components/purchase/getPassengersDescription';
import { Text, useTranslations } from '#/components/text';
import type { BookingShoppingCartUIModel } from '#/models/booking/BookingShoppingCartUIModel';
import { PASSENGER_TYPE_CODES, PASSENGER_TYPES } from '#/models/booking/passengerTypes';

export const TravelersSection = ({ cart }: { cart: BookingShoppingCartUIModel }) => {
  const t = useTranslations();
  const counts = cart.getTravelersNumberByCodeFromTravelersCode();
  const travelers = cart.getTravelersCollection() ?? [];
  return PASSENGER_TYPES.map((type) => {
    const names = travelers
      .filter((traveler) => traveler.paxType === type && traveler.firstName)
      .map((traveler) => traveler.getTravelerName());
    const count = counts[PASSENGER_TYPE_CODES[type]] ?? 0;
    return (
      count > 0 && (
        <View key={type} style={styles.kind}>
          <Text variant="strong" style={styles.count}>
            {t.plural(PASSENGER_COUNT_TEXTS[type], count)}
          </Text>
          <View style={flexWithMinTextWidth}>
            {names.map((name, index) => (
              <Text key={index}>{name}</Text>
            ))}
          </View>
        </View>
      )
    );
  });
};

const styles = StyleSheet.create({
  kind: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 16 },
  count: { minWidth: 80 },
});

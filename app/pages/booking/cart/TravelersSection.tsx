import { StyleSheet, View } from 'react-native';

import { flexWithMinTextWidth } from '#/components/layout/flexWithMinTextWidth';
import { Text, useTranslations } from '#/components/text';
import type { BookingShoppingCartUIModel } from '#/models/booking/BookingShoppingCartUIModel';

const PASSENGER_TYPES = [
  { paxType: 'ADULT', code: 'A', key: 'NATIVE_NUMBER_OF_ADULTS' },
  { paxType: 'CHILD', code: 'C', key: 'NATIVE_NUMBER_OF_CHILDREN' },
  { paxType: 'INFANT', code: 'I', key: 'NATIVE_NUMBER_OF_INFANTS' },
] as const;

export const TravelersSection = ({ cart }: { cart: BookingShoppingCartUIModel }) => {
  const t = useTranslations();
  const counts = cart.getTravelersNumberByCodeFromTravelersCode();
  const travelers = cart.getTravelersCollection() ?? [];
  return PASSENGER_TYPES.map(({ paxType, code, key }) => {
    const names = travelers
      .filter((traveler) => traveler.paxType === paxType && traveler.firstName)
      .map((traveler) => traveler.getTravelerName());
    const count = counts[code] ?? 0;
    return (
      count > 0 && (
        <View key={paxType} style={styles.kind}>
          <Text variant="strong" style={styles.count}>
            {t.plural(key, count)}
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

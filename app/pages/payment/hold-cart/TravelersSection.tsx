import { Fragment } from 'react';
import { StyleSheet, View } from 'react-native';

import { SectionSeparator } from '#/components/layout/SectionSeparator';
import { PASSENGER_COUNT_TEXTS } from '#/components/purchase/getPassengersDescription';
import { Text, useTranslations } from '#/components/text';
import { PASSENGER_TYPES } from '#/models/booking/passengerTypes';
import type { CartPNR } from '#/models/cart/CartPNR';

import { getTravelerNamesByType } from '../shared/travelers';

export const TravelersSection = ({ cart }: { cart: CartPNR }) => {
  const t = useTranslations();
  const namesByType = getTravelerNamesByType(cart);
  return PASSENGER_TYPES.filter((type) => namesByType[type].length > 0).map((type, typeIndex) => (
    <Fragment key={type}>
      {typeIndex > 0 && <SectionSeparator />}
      <View style={styles.kind}>
        <Text style={styles.half}>
          {t.plural(PASSENGER_COUNT_TEXTS[type], namesByType[type].length)}
        </Text>
        <View style={styles.half}>
          {namesByType[type].map((name, index) => (
            <Text key={index} variant="strong">
              {name}
            </Text>
          ))}
        </View>
      </View>
    </Fragment>
  ));
};

const styles = StyleSheet.create({
  kind: { flexDirection: 'row', gap: 12 },
  half: { flex: 1 },
});

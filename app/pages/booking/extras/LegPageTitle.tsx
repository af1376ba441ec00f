import { StyleSheet, View } from 'react-native';

import { Text } from '#/components/text';
import { formatLegRoute } from '#/models/booking/bridgePasses';
import type { BookingShoppingCartUIModel } from '#/models/booking/BookingShoppingCartUIModel';

interface Props {
  cart: BookingShoppingCartUIModel;
  index: number;
}

export const LegPageTitle = ({ cart, index }: Props) => {
  const count = cart.getAllSegments().length;
  return (
    <View style={styles.row}>
      <Text variant="title" level={2}>
        {formatLegRoute(cart, index)}
      </Text>
      {count > 1 && (
        <Text variant="strong">
          {index + 1}
          <Text variant="strong" tone="secondary">{`/${count}`}</Text>
        </Text>
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'baseline', justifyContent: 'space-between', gap: 12 },
});

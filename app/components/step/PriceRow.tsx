import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';

import { Text } from '#/components/text';

import { Price } from './Price';

/** What there is to pay, above the button that goes on. */
export const PriceRow = ({ title, ...price }: { title: string } & ComponentProps<typeof Price>) => (
  <View style={styles.row}>
    <Text tone="quiet">{title}</Text>
    <Price {...price} />
  </View>
);

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'baseline',
    justifyContent: 'space-between',
    columnGap: 12,
  },
});

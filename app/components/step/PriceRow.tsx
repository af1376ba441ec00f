import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';

import Icon from '#/components/controls/icon/Icon';
import Touchable from '#/components/controls/touchable/Touchable';
import { AmountRow } from '#/components/layout/AmountRow';
import { Text } from '#/components/text';

import { Price } from './Price';

interface Props extends ComponentProps<typeof Price> {
  title: string;
  onPress?: () => unknown;
}

export const PriceRow = ({ title, onPress, ...price }: Props) => {
  const name = (
    <Text tone="secondary" style={styles.title}>
      {title}
    </Text>
  );
  const amount = <Price {...price} />;
  if (!onPress) return <AmountRow name={name} amount={amount} />;
  return (
    <Touchable onPress={onPress} hitSlop={{ top: 12, bottom: 12 }}>
      <AmountRow
        name={
          <View style={styles.name}>
            <Icon
              name="CHEVRON_RIGHT"
              color="QV_LIGHT_BLUE"
              size={9}
              lineHeight={20}
              style={styles.upwards}
            />
            <Icon name="SHOPPING_CART" color="QV_LIGHT_BLUE" size={16} lineHeight={20} />
            {name}
          </View>
        }
        amount={amount}
      />
    </Touchable>
  );
};

const styles = StyleSheet.create({
  name: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  title: { alignSelf: 'baseline' },
  upwards: { transform: [{ rotate: '270deg' }] },
});

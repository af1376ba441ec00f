import { StyleSheet, View } from 'react-native';

import { CheckRow } from '#/components/extras/CheckRow';
import { Card } from '#/components/layout/card';
import { Initials } from '#/components/layout/Initials';
import { Text, useTexts } from '#/components/text';
import { MessageFormat } from '#/config/MessageFormat';
import { colorOfTraveler } from '#/models/booking/travelerColorList';

import { CardTotal } from './CardTotal';
import { type Kit, priceTicked } from './kits';
import type { Ticks } from './useTicks';

interface Props {
  kit: Kit;
  /** The place of the traveller in the list. */
  index: number;
  /** What the whole kit costs. */
  bundlePrice: number;
  currencyCode: string;
  ticks: Ticks;
}

/** The parts of the kit for one traveller. All of them together cost less than one by one. */
export const KitOptions = ({ kit, index, bundlePrice, currencyCode, ticks }: Props) => {
  const t = useTexts();
  const { traveler, options } = kit;
  const price = priceTicked(kit, bundlePrice, ticks.has);
  const isCompleted = price.isWhole && !options.every(({ key }) => ticks.has(key));
  return (
    <Card padding={16}>
      <View style={styles.person}>
        <Initials person={traveler} size={36} color={colorOfTraveler(index)} />
        <View style={styles.words}>
          <Text variant="title" level={3}>
            {traveler.firstName}
          </Text>
          <Text variant="caption" tone="quiet">
            {t('NATIVE_ZONDA_KIT_INCLUDES')}
          </Text>
        </View>
      </View>
      {options.map((option) => (
        <View key={option.key} style={!ticks.has(option.key) && styles.left}>
          <CheckRow
            endsInBox
            name={`1 ${option.name}`}
            detail={MessageFormat.formatCurrency(option.price)}
            isChecked={ticks.has(option.key)}
            onPress={() => ticks.toggle(option.key)}
          />
        </View>
      ))}
      {isCompleted && (
        <Text variant="caption" tone="good">
          {t('NATIVE_CART_CHANGE_KIT')}
        </Text>
      )}
      <CardTotal
        total={price.total}
        former={price.sum > price.total ? price.sum : undefined}
        currencyCode={currencyCode}
      />
    </Card>
  );
};

const styles = StyleSheet.create({
  person: { flexDirection: 'row', alignItems: 'center', gap: 12, marginBottom: 8 },
  words: { flex: 1 },
  left: { opacity: 0.7 },
});

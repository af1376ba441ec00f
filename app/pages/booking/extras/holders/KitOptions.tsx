import { StyleSheet, View } from 'react-native';

import { CheckRow } from '#/components/extras/CheckRow';
import { AmountRow } from '#/components/layout/AmountRow';
import { Card } from '#/components/layout/card';
import { Former, Text, useTexts } from '#/components/text';
import { MessageFormat } from '#/config/MessageFormat';

import { TravelerBadge } from '../TravelerBadge';
import { type Kit, priceOfKit } from './kits';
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
  const price = priceOfKit(kit, bundlePrice, ticks.has);
  return (
    <Card padding={16}>
      <View style={styles.person}>
        <TravelerBadge traveler={traveler} index={index} />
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
        <CheckRow
          key={option.key}
          name={`1 ${option.name}`}
          detail={MessageFormat.formatCurrency(option.price)}
          isChecked={ticks.has(option.key)}
          onPress={() => ticks.toggle(option.key)}
        />
      ))}
      <AmountRow
        style={styles.total}
        name={<Text tone="quiet">{t('NATIVE_BOOKING_ANCILLARY_EXTRA_BAGGAGE_LABEL_TOTAL')}</Text>}
        amount={
          <View style={styles.amount}>
            {price.isBundle && <Former>{MessageFormat.formatCurrency(price.sum)}</Former>}
            <Text variant="figure">
              {`${MessageFormat.formatCurrency(price.total)} `}
              <Text variant="caption">{currencyCode}</Text>
            </Text>
          </View>
        }
      />
    </Card>
  );
};

const styles = StyleSheet.create({
  person: { flexDirection: 'row', alignItems: 'center', gap: 12, marginBottom: 8 },
  words: { flex: 1 },
  total: { marginTop: 8 },
  amount: { flexDirection: 'row', alignItems: 'baseline', gap: 4 },
});

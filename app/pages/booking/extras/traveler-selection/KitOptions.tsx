import { StyleSheet, View } from 'react-native';

import { CheckboxRow } from '#/components/extras/CheckboxRow';
import Card from '#/components/layout/card/Card';
import { Initials } from '#/components/layout/Initials';
import { Text, useTranslations } from '#/components/text';
import { MessageFormat } from '#/config/MessageFormat';
import { getTravelerColor } from '#/models/booking/travelerColorList';

import { CardTotal } from './CardTotal';
import { type TravelerKit, getSelectedKitPrice } from './kits';
import type { CheckedKeys } from './useCheckedKeys';

interface Props {
  kit: TravelerKit;
  index: number;
  bundlePrice: number;
  currencyCode: string;
  checkedKeys: CheckedKeys;
}

export const KitOptions = ({ kit, index, bundlePrice, currencyCode, checkedKeys }: Props) => {
  const t = useTranslations();
  const { traveler, options } = kit;
  const price = getSelectedKitPrice(kit, bundlePrice, checkedKeys.has);
  const isCompleted = price.isFullKit && !options.every(({ key }) => checkedKeys.has(key));
  return (
    <Card padding={16}>
      <View style={styles.traveler}>
        <Initials person={traveler} size={36} color={getTravelerColor(index)} />
        <View style={styles.texts}>
          <Text variant="title" level={3}>
            {traveler.firstName}
          </Text>
          <Text variant="caption" tone="secondary">
            {t('NATIVE_ZONDA_KIT_INCLUDES')}
          </Text>
        </View>
      </View>
      {options.map((option) => (
        <View key={option.key} style={!checkedKeys.has(option.key) && styles.unchecked}>
          <CheckboxRow
            hasCheckboxAtEnd
            name={`1 ${option.name}`}
            detail={MessageFormat.formatCurrency(option.price)}
            isChecked={checkedKeys.has(option.key)}
            onPress={() => checkedKeys.toggle(option.key)}
          />
        </View>
      ))}
      {isCompleted && (
        <Text variant="caption" tone="success">
          {t('NATIVE_CART_CHANGE_KIT')}
        </Text>
      )}
      <CardTotal
        total={price.total}
        originalPrice={price.sum > price.total ? price.sum : undefined}
        currencyCode={currencyCode}
      />
    </Card>
  );
};

const styles = StyleSheet.create({
  traveler: { flexDirection: 'row', alignItems: 'center', gap: 12, marginBottom: 8 },
  texts: { flex: 1 },
  unchecked: { opacity: 0.7 },
});

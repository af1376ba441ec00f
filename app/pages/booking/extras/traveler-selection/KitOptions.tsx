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
  /** The place of the traveller in the list. */
  index: number;
  /** What the whole kit costs. */
  bundlePrice: number;
  currencyCode: string;
  checkedKeys: CheckedKeys;
}

/** The parts of the kit for one traveller. All of them together cost less than one by one. */
export const KitOptions = ({ kit, index, bundlePrice, currencyCode, checkedKeys }: Props) => {
  const t = useTranslations();
  const { traveler, options } = kit;
  const price = getSelectedKitPrice(kit, bundlePrice, checkedKeys.has);
  const isCompleted = price.isWhole && !options.every(({ key }) => checkedKeys.has(key));
  return (
    <Card padding={16}>
      <View style={styles.person}>
        <Initials person={traveler} size={36} color={getTravelerColor(index)} />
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
        <View key={option.key} style={!checkedKeys.has(option.key) && styles.left}>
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
        <Text variant="caption" tone="good">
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
  person: { flexDirection: 'row', alignItems: 'center', gap: 12, marginBottom: 8 },
  words: { flex: 1 },
  left: { opacity: 0.7 },
});

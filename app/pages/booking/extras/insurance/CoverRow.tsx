import { StyleSheet, View } from 'react-native';

import Touchable from '#/components/controls/touchable/Touchable';
import type { Cover } from '#/models/rules/covers';
import { CoverName } from '#/components/extras/insurance/CoverName';
import { COVER_TITLES } from '#/components/extras/insurance/insuranceTitles';
import { VisualChecked } from '#/components/form/VisualChecked';
import { flexWithMinTextWidth } from '#/components/layout/flexWithMinTextWidth';
import { removeBoldMarkup, Text, useTranslations } from '#/components/text';
import { MessageFormat } from '#/config/MessageFormat';

interface Props {
  cover: Cover;
  note?: string;
  isChecked: boolean | 'mixed';
  hasBasic: boolean;
  onToggle: () => void;
  onOpen: () => void;
}

export const CoverRow = ({ cover, note, isChecked, hasBasic, onToggle, onOpen }: Props) => {
  const t = useTranslations();
  const name = removeBoldMarkup(t(COVER_TITLES[cover.code]));
  return (
    <View style={styles.row}>
      <Touchable
        role="checkbox"
        aria-checked={isChecked}
        accessibilityLabel={name}
        onPress={onToggle}
        style={styles.checkbox}
      >
        <VisualChecked
          square
          checked={isChecked}
          color={hasBasic ? 'green' : 'blue'}
          width={20}
          height={20}
        />
      </Touchable>
      <Touchable
        accessibilityLabel={`${t('NATIVE_BOOKING_INSURANCE_OPEN')}: ${name}`}
        onPress={onOpen}
        style={styles.details}
      >
        <View style={flexWithMinTextWidth}>
          <Text>
            <CoverName code={cover.code} />
          </Text>
          {note && (
            <Text variant="caption" tone="secondary">
              {note}
            </Text>
          )}
        </View>
        <Text variant="strong" style={styles.price}>
          {cover.isPaid
            ? t('NATIVE_BOOKING_CART_INCLUDED')
            : MessageFormat.formatCurrency(cover.price)}
        </Text>
      </Touchable>
    </View>
  );
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row' },
  checkbox: { justifyContent: 'center', minHeight: 44, paddingRight: 12 },
  details: {
    flex: 1,
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignContent: 'center',
    alignItems: 'center',
    columnGap: 12,
    minHeight: 44,
    paddingVertical: 4,
  },
  price: { marginLeft: 'auto' },
});

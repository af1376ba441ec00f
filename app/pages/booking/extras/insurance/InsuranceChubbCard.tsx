import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';

import { createProductViewEvent } from '#/analytics/cartEvents';
import Link from '#/components/controls/link/Link';
import { CheckboxRow } from '#/components/extras/CheckboxRow';
import type { CoverCode } from '#/models/rules/covers';
import { CoverName } from '#/components/extras/insurance/CoverName';
import { COVER_TITLES } from '#/components/extras/insurance/insuranceTitles';
import { removeBoldMarkup, Text, useTranslations } from '#/components/text';
import { MessageFormat } from '#/config/MessageFormat';
import { colors } from '#/config/theme';
import { retrieveISEvents } from '#/store/api/personalizationActions';
import type { AppDispatch } from '#/store/asyncActions';

interface Props {
  checked: boolean | 'mixed';
  type: CoverCode;
  passengersSelected: number;
  pricePerPassenger: number;
  onChange: () => void;
  children: ReactNode;
}

export const InsuranceChubbCard = (props: Props) => {
  const { checked, type, passengersSelected, pricePerPassenger, onChange, children } = props;
  const t = useTranslations();
  const title = removeBoldMarkup(t(COVER_TITLES[type]));
  const dispatch = useDispatch<AppDispatch>();
  const [isOpen, setIsOpen] = useState(false);
  const toggle = () => {
    if (!isOpen) void dispatch(retrieveISEvents(createProductViewEvent(type)));
    setIsOpen(!isOpen);
  };
  const toggleLabel = t(
    isOpen ? 'NATIVE_BOOKING_INSURANCE_CLOSE' : 'NATIVE_BOOKING_INSURANCE_OPEN',
  );
  return (
    <View style={[styles.card, checked === true && styles.selected]}>
      <CheckboxRow name={<CoverName code={type} />} isChecked={checked} onPress={onChange} />
      <View style={styles.row}>
        <Text tone="secondary">
          {t.plural('NATIVE_BOOKING_INSURANCE_HOLDERS', passengersSelected)}
        </Text>
        <Link accessibilityLabel={`${toggleLabel}: ${title}`} onPress={toggle}>
          {toggleLabel}
        </Link>
        {!isOpen && (
          <View style={styles.price}>
            <Text variant="caption" tone="secondary">
              {t('NATIVE_BOOKING_INSURANCE_FROM')}
            </Text>
            <Text variant="strong">
              {`${t('NATIVE_BOOKING_INSURANCE_PER_PERSON')} ${MessageFormat.formatCurrency(pricePerPassenger)} MXN`}
            </Text>
          </View>
        )}
      </View>
      {isOpen && children}
    </View>
  );
};

const styles = StyleSheet.create({
  card: {
    gap: 4,
    padding: 12,
    borderWidth: 1,
    borderColor: colors.GREY_LIGHT,
    borderRadius: 16,
  },
  selected: { borderWidth: 2, borderColor: colors.QV_GREEN },
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 8 },
  price: { alignItems: 'flex-end', maxWidth: '100%', marginLeft: 'auto' },
});

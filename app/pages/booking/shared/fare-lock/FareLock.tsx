import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Toggle } from '#/components/controls/toggle';
import { useTranslations } from '#/components/text';

import { FareLockTerms } from './FareLockTerms';
import { useFareLock } from './useFareLock';
import { TextWithTermsLink } from './TextWithTermsLink';

interface Props {
  onChange?: () => unknown;
}

export const FareLock = ({ onChange }: Props) => {
  const t = useTranslations();
  const fareLock = useFareLock();
  const [areTermsShown, setAreTermsShown] = useState(false);
  if (!fareLock) return null;
  const { price: total, currency: currencyCode, isUSA, isSelected, toggle } = fareLock;
  const handleToggle = () => {
    toggle();
    onChange?.();
  };
  return (
    <View style={styles.offer}>
      <View style={styles.text}>
        <TextWithTermsLink onOpenTerms={() => setAreTermsShown(true)}>
          {t(isUSA ? 'NATIVE_BKN_APP_FLOCK_CART_BLOCK_USA' : 'NATIVE_BKN_APP_FLOCK_CART_BLOCK', {
            total,
            currencyCode,
          })}
        </TextWithTermsLink>
      </View>
      <Toggle
        accessibilityLabel={t('NATIVE_BKN_APP_FARE_LOCK')}
        value={isSelected}
        onValueChange={handleToggle}
      />
      <FareLockTerms visible={areTermsShown} onClose={() => setAreTermsShown(false)} />
    </View>
  );
};

const styles = StyleSheet.create({
  offer: { flexDirection: 'row', alignItems: 'center', gap: 16 },
  text: { flex: 1, alignItems: 'flex-start' },
});

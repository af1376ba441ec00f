import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Toggle } from '#/components/controls/toggle';
import { useTranslations } from '#/components/text';

import { FareLockTerms } from './FareLockTerms';
import { useFareLock } from './useFareLock';
import { TextWithTermsLink } from './TextWithTermsLink';

interface Props {
  /** Runs once the choice is made, such as the way back to the travellers. */
  onChange?: () => unknown;
}

/** Lets travellers hold the fare for a fee and pay the booking later. It shows nothing where that is not offered. */
export const FareLock = ({ onChange }: Props) => {
  const t = useTranslations();
  const lock = useFareLock();
  const [areTermsShown, setTermsShown] = useState(false);
  if (!lock) return null;
  const { price: total, currency: currencyCode, isUSA, isSelected, toggle } = lock;
  const choose = () => {
    toggle();
    onChange?.();
  };
  return (
    <View style={styles.offer}>
      <View style={styles.words}>
        <TextWithTermsLink onOpenTerms={() => setTermsShown(true)}>
          {t(isUSA ? 'NATIVE_BKN_APP_FLOCK_CART_BLOCK_USA' : 'NATIVE_BKN_APP_FLOCK_CART_BLOCK', {
            total,
            currencyCode,
          })}
        </TextWithTermsLink>
      </View>
      <Toggle
        accessibilityLabel={t('NATIVE_BKN_APP_FARE_LOCK')}
        value={isSelected}
        onValueChange={choose}
      />
      <FareLockTerms visible={areTermsShown} onClose={() => setTermsShown(false)} />
    </View>
  );
};

const styles = StyleSheet.create({
  offer: { flexDirection: 'row', alignItems: 'center', gap: 16 },
  words: { flex: 1, alignItems: 'flex-start' },
});

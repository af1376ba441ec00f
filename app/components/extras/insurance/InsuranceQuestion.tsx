import { memo, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import { Markdown } from '#/components/content/markdown';
import { Icon } from '#/components/controls/icon';
import { SelectableOption } from '#/components/form/SelectableGroup';
import { Card } from '#/components/layout/card';
import { Text, useTexts } from '#/components/text';
import type { GlyphName } from '#/config/theme';
import { getSiteMarket } from '#/store/sessionSelectors';

import { Insurer } from './Insurer';

const BENEFITS = [
  ['INSURANCE_AMBULANCE', 'NATIVE_BOOKING_TRAVELER_INSURANCE_BENEFIT_1'],
  ['INSURANCE_LUGGAGE', 'NATIVE_BOOKING_TRAVELER_INSURANCE_BENEFIT_2'],
  ['INSURANCE_TRIP_CANCEL', 'NATIVE_BOOKING_TRAVELER_INSURANCE_BENEFIT_3'],
  ['INSURANCE_CALL_CENTER', 'NATIVE_BOOKING_TRAVELER_INSURANCE_BENEFIT_4'],
] as const satisfies readonly (readonly [GlyphName, string])[];

const Benefit = ({ icon, text }: { icon: GlyphName; text: string }) => (
  <View style={styles.benefit}>
    <Icon name={icon} color="QV_LIGHT_BLUE" size={20} lineHeight={22} />
    <Text style={styles.words}>{text}</Text>
  </View>
);

/** Who insures, and what. An answer leaves it as it is. */
const Insurance = memo(() => {
  const t = useTexts();
  return (
    <>
      <Insurer />
      <Text variant="heading" level={2}>
        {t('NATIVE_BOOKING_TRAVELER_INSURANCE_SUBTITLE')}
      </Text>
      <Text variant="strong">{t('NATIVE_BOOKING_TRAVELER_INSURANCE_BENEFITS_TITLE')}</Text>
      {BENEFITS.map(([icon, key]) => (
        <Benefit key={key} icon={icon} text={t(key)} />
      ))}
    </>
  );
});

interface Props {
  /** "$380" */
  price: string;
  /** In which money, and for whom. */
  unit: string;
  /** Nothing until somebody has answered. */
  isWanted?: boolean;
  onAnswer: (isWanted: boolean) => void;
  /** Stands below the price. */
  children?: ReactNode;
}

/** Asks whether everybody travels with the insurer's insurance. */
export const InsuranceQuestion = ({ price, unit, isWanted, onAnswer, children }: Props) => {
  const t = useTexts();
  const storeTranslation = useSelector(getSiteMarket);
  return (
    <Card padding={16} style={styles.card}>
      <Insurance />
      <Text variant="figure">
        {`${price} `}
        <Text variant="caption">{unit}</Text>
      </Text>
      {children}
      <View
        role="radiogroup"
        aria-label={t('NATIVE_BOOKING_TRAVELER_INSURANCE_TITLE')}
        style={styles.choice}
      >
        <Text variant="caption" tone="link">
          {t('NATIVE_BOOKING_TRAVELER_INSURANCE_RECOMMENDED')}
        </Text>
        <SelectableOption
          title={t('NATIVE_BOOKING_TRAVELER_INSURANCE_ADDED')}
          isSelected={isWanted === true}
          onSelectHandler={() => onAnswer(true)}
        />
        <SelectableOption
          title={t('NATIVE_BOOKING_TRAVELER_INSURANCE_NOT_ADDED')}
          isSelected={isWanted === false}
          onSelectHandler={() => onAnswer(false)}
        />
      </View>
      <Markdown>
        {t('NATIVE_BOOKING_TRAVELER_INSURANCE_TERMS_AND_CONDITIONS', { storeTranslation })}
      </Markdown>
    </Card>
  );
};

const styles = StyleSheet.create({
  card: { gap: 12 },
  benefit: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  words: { flex: 1 },
  choice: { gap: 14 },
});

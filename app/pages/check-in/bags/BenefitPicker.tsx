import { useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';

import { ButtonGeneral } from '#/components/controls/button-general/ButtonGeneral';
import { RadioRow } from '#/components/form/RadioRow';
import { Text, useTranslations } from '#/components/text';

import { getBenefitImage } from './BenefitNotice';
import type { BagBenefit } from './benefits';

interface AvailableBenefit {
  travelerIndex: number;
  travelerName: string;
  benefit: BagBenefit;
  weight?: string;
}

interface Props {
  travelerIndex?: number;
  benefits: readonly AvailableBenefit[];
  onUse: (benefit: AvailableBenefit) => unknown;
}

export const BenefitPicker = ({ travelerIndex: currentTravelerIndex, benefits, onUse }: Props) => {
  const t = useTranslations();
  const [selectedIndex, setSelectedIndex] = useState<number>();
  const selected = selectedIndex === undefined ? undefined : benefits[selectedIndex];
  return (
    <>
      <View role="radiogroup" aria-label={t('NATIVE_YOU_HAVE_A_BENEFIT')}>
        {benefits.map(({ travelerIndex, travelerName, benefit, weight = '' }, index) => (
          <RadioRow
            key={`${travelerIndex}/${benefit.code}`}
            isSelected={index === selectedIndex}
            onPress={() => setSelectedIndex(index)}
          >
            <Image source={getBenefitImage(benefit)} resizeMode="contain" style={styles.image} />
            <View style={styles.text}>
              <Text variant="strong">
                {travelerIndex === currentTravelerIndex
                  ? benefit.name
                  : `${travelerName}: ${benefit.name}`}
              </Text>
              <Text variant="caption" tone="secondary">
                {t('NATIVE_BENEFITS_FREE_BAGS', { baggages: benefit.remaining, weight })}
              </Text>
            </View>
          </RadioRow>
        ))}
      </View>
      <ButtonGeneral size="big" disabled={!selected} onPress={() => selected && onUse(selected)}>
        {t('NATIVE_BENEFIT_REDEEM')}
      </ButtonGeneral>
    </>
  );
};

const styles = StyleSheet.create({
  image: { width: 54, height: 36 },
  text: { flex: 1, gap: 2 },
});

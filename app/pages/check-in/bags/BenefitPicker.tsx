import { useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';

import { ButtonGeneral } from '#/components/controls/button-general/ButtonGeneral';
import { RadioRow } from '#/components/form/RadioRow';
import { Text, useTranslations } from '#/components/text';

import { getBenefitImage } from './BenefitNotice';
import type { BagBenefit } from './benefits';

interface AvailableBenefit {
  /** The place of its traveller in the cart. */
  travelerIndex: number;
  travelerName: string;
  benefit: BagBenefit;
  /** How heavy one of its bags may be. */
  weight?: string;
}

interface Props {
  /** Whose bags it is about: benefits of others tell whose they are. */
  travelerIndex?: number;
  benefits: readonly AvailableBenefit[];
  onUse: (chosen: AvailableBenefit) => unknown;
}

/** Free bags of tiers and cards, of which one is used at a time. */
export const BenefitPicker = ({ travelerIndex: asked, benefits, onUse }: Props) => {
  const t = useTranslations();
  const [place, choose] = useState<number>();
  const chosen = place === undefined ? undefined : benefits[place];
  return (
    <>
      <View role="radiogroup" aria-label={t('NATIVE_YOU_HAVE_A_BENEFIT')}>
        {benefits.map(({ travelerIndex, travelerName, benefit, weight = '' }, index) => (
          <RadioRow
            key={`${travelerIndex}/${benefit.code}`}
            isSelected={index === place}
            onPress={() => choose(index)}
          >
            <Image source={getBenefitImage(benefit)} resizeMode="contain" style={styles.picture} />
            <View style={styles.words}>
              <Text variant="strong">
                {travelerIndex === asked ? benefit.name : `${travelerName}: ${benefit.name}`}
              </Text>
              <Text variant="caption" tone="quiet">
                {t('NATIVE_BENEFITS_FREE_BAGS', { baggages: benefit.left, weight })}
              </Text>
            </View>
          </RadioRow>
        ))}
      </View>
      <ButtonGeneral size="big" disabled={!chosen} onPress={() => chosen && onUse(chosen)}>
        {t('NATIVE_BENEFIT_REDEEM')}
      </ButtonGeneral>
    </>
  );
};

const styles = StyleSheet.create({
  picture: { width: 54, height: 36 },
  words: { flex: 1, gap: 2 },
});

import { memo, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { useTexts } from '#/components/text';
import type { Leg } from '#/models/booking/Leg';
import type { FareBenefit } from '#/services/content/fareBenefits';

import { placeBenefit } from './benefitOnLeg';
import { BenefitRow } from './BenefitRow';
import { type AskedBenefit, BenefitSheet } from './BenefitSheet';

interface BenefitListProps {
  benefits: readonly FareBenefit[];
  fareType: string;
  leg: Leg;
}

/** What a fare has and lacks on a leg. A press on a benefit tells more about it. */
export const BenefitList = memo(({ benefits, fareType, leg }: BenefitListProps) => {
  const t = useTexts();
  const [asked, setAsked] = useState<AskedBenefit>();
  return (
    <View style={styles.list}>
      {benefits.map((benefit, index) => {
        const { isLink, tellsCabins, isMixed } = placeBenefit(benefit, leg);
        const ask = (about: boolean) => () =>
          setAsked({ benefit, fareType, leg, tellsCabins: about });
        return (
          <BenefitRow
            key={index}
            benefit={benefit}
            fareType={fareType}
            description={
              isMixed && benefit.description ? t('NATIVE_BENEFIT_ALTIVA_MIXED_CABIN') : undefined
            }
            onHelp={benefit.tooltip && ask(false)}
            onPress={isLink && (tellsCabins || benefit.tooltip) ? ask(tellsCabins) : undefined}
          />
        );
      })}
      <BenefitSheet asked={asked} onClose={() => setAsked(undefined)} />
    </View>
  );
});

const styles = StyleSheet.create({ list: { gap: 12 } });

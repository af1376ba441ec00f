import { memo, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { useTranslations } from '#/components/text';
import type { Leg } from '#/models/booking/Leg';
import type { FareBenefit } from '#/services/content/fareBenefits';

import { getBenefitDisplay } from './getBenefitDisplay';
import { BenefitRow } from './BenefitRow';
import { type SelectedBenefit, BenefitSheet } from './BenefitSheet';

interface BenefitListProps {
  benefits: readonly FareBenefit[];
  fareType: string;
  leg: Leg;
}

export const BenefitList = memo(({ benefits, fareType, leg }: BenefitListProps) => {
  const t = useTranslations();
  const [selectedBenefit, setSelectedBenefit] = useState<SelectedBenefit>();
  return (
    <View style={styles.list}>
      {benefits.map((benefit, index) => {
        const { isLink, showsCabins, hasMixedCabins } = getBenefitDisplay(benefit, leg);
        const openDetails = (withCabins: boolean) => () =>
          setSelectedBenefit({ benefit, fareType, leg, showsCabins: withCabins });
        return (
          <BenefitRow
            key={index}
            benefit={benefit}
            fareType={fareType}
            description={
              hasMixedCabins && benefit.description
                ? t('NATIVE_BENEFIT_ALTIVA_MIXED_CABIN')
                : undefined
            }
            onHelp={benefit.tooltip && openDetails(false)}
            onPress={
              isLink && (showsCabins || benefit.tooltip) ? openDetails(showsCabins) : undefined
            }
          />
        );
      })}
      <BenefitSheet selected={selectedBenefit} onClose={() => setSelectedBenefit(undefined)} />
    </View>
  );
});

const styles = StyleSheet.create({ list: { gap: 12 } });

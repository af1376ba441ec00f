import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import Icon from '#/components/controls/icon/Icon';
import Link from '#/components/controls/link/Link';
import Card from '#/components/layout/card/Card';
import { Initials } from '#/components/layout/Initials';
import { Text, useTranslations } from '#/components/text';
import { NavigationService } from '#/config/NavigationService';
import { ScreenNames } from '#/config/ScreenNames';
import type { GlyphName } from '#/config/theme';
import TranslateManager from '#/config/TranslateManager';
import { findWeight, getCheckedWeights, getWeightUnit } from '#/models/base/bagWeights';
import type { LegBaggageAllowance } from '#/models/cart/benefits';
import type { BookedTraveler } from '#/models/cart/BookedTraveler';
import { FrequentFlyerProgramCodes } from '#/models/forms/frequentFlyerPrograms';
import { getNamesWithInfant } from '#/models/cart/travelerNames';
import type { RootState } from '#/store/asyncActions';
import { getStorefront } from '#/store/sessionSelectors';

import { getExtraName } from './getExtraName';

interface SummarySectionProps {
  icon: GlyphName;
  title: string;
  children: ReactNode;
}

const SummarySection = ({ icon, title, children }: SummarySectionProps) => (
  <View style={styles.part}>
    <Icon name={icon} size={24} lineHeight={24} color="QV_BRAND_BLUE" />
    <View style={styles.text}>
      <Text variant="strong">{title}</Text>
      {children}
    </View>
  </View>
);

const getFreeWeight = (allowance: LegBaggageAllowance | undefined, storefront: string): string => {
  const unit = getWeightUnit(storefront);
  const weight = findWeight(getCheckedWeights(allowance), unit);
  return weight ? `${weight}${unit.toUpperCase()}` : '';
};

interface Props {
  traveler: BookedTraveler;
  segmentCode: string;
  allowance?: LegBaggageAllowance;
}

export const TravelerSummary = ({ traveler, segmentCode, allowance }: Props) => {
  const t = useTranslations();
  const storefront = useSelector(getStorefront);
  const descriptions = useSelector(({ ancillary }: RootState) => ancillary.ancillaryDescriptions);
  const getName = ({ type }: { type: string }) =>
    getExtraName(type, descriptions[type]?.headline ?? undefined);

  const seat = traveler.segmentChoices.getSelectedSeat(segmentCode);
  const seatPosition =
    seat && 'getSeatLabel' in seat && TranslateManager.find(`TRANSACT_${seat.getSeatLabel()}`);
  const weight = getFreeWeight(allowance, storefront);
  const baggages = allowance?.checked ?? 0;
  const extras = traveler.getPaidNonBaggageAncillaries();
  const isMember = traveler.frequentFlyerProgram === FrequentFlyerProgramCodes.NORVANE;
  return (
    <Card padding={16} style={styles.card}>
      <View style={styles.header}>
        <Initials person={traveler} size={50} color="QV_BRAND_BLUE" />
        <View style={styles.text}>
          <Text variant="title" level={3}>
            {getNamesWithInfant(traveler)}
          </Text>
          {isMember && traveler.frequentFlyerNumber && (
            <Text
              variant="caption"
              tone="secondary"
            >{`Norvane Rewards | ${traveler.frequentFlyerNumber}`}</Text>
          )}
        </View>
      </View>
      <SummarySection icon="CHANGE_SEATS" title={t('NATIVE_TIMATIC_SKY_TEAM_SUMMARY_SEATS_TITLE')}>
        <Text tone={seat ? 'default' : 'secondary'}>
          {seat
            ? [seat.code, seatPosition].filter(Boolean).join(' | ')
            : t('NATIVE_TIMATIC_SKY_TEAM_SUMMARY_NO_SEATS')}
        </Text>
      </SummarySection>
      <SummarySection icon="MY_TRIPS_BAG" title={t('NATIVE_TIMATIC_SKY_TEAM_SUMMARY_BAGS_TITLE')}>
        <Text>
          {baggages > 0
            ? t('NATIVE_TIMATIC_SKY_TEAM_SUMMARY_BAGS', { weight, baggages })
            : t('NATIVE_TIMATIC_SKY_TEAM_SUMMARY_NO_BAGS')}
        </Text>
        {traveler.getPaidBaggageAncillaries().map((bag) => (
          <Text key={bag.type}>
            {t('NATIVE_TIMATIC_SKY_TEAM_SUMMARY_PAID_BAGS', { bag: getName(bag), weight })}
          </Text>
        ))}
        {traveler.getSpecialBags().map((bag) => (
          <Text key={bag.type}>{getName(bag)}</Text>
        ))}
        <Link
          underline
          accessibilityLabel={`${t('NATIVE_BAGGAGE_ALLOWANCE_SEE_POLICY')}, ${traveler.getTravelerName()}`}
          containerStyles={styles.policy}
          onPress={() => NavigationService.showModal({ screen: ScreenNames.BAGGAGE_POLICY })}
        >
          {t('NATIVE_BAGGAGE_ALLOWANCE_SEE_POLICY')}
        </Link>
      </SummarySection>
      {extras.length > 0 && (
        <SummarySection icon="LOYALTY" title={t('NATIVE_TIMATIC_SKY_TEAM_SUMMARY_EXTRAS_TITLE')}>
          {extras.map((extra) => (
            <View key={extra.type} style={styles.extra}>
              <Icon name="CHECK" size={8} lineHeight={20} color="QV_GREEN" />
              <Text style={styles.text}>{getName(extra)}</Text>
            </View>
          ))}
        </SummarySection>
      )}
    </Card>
  );
};

const styles = StyleSheet.create({
  card: { gap: 16 },
  header: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  extra: { flexDirection: 'row', gap: 8 },
  policy: { alignSelf: 'flex-start', minHeight: 44 },
  part: { flexDirection: 'row', gap: 12 },
  text: { flex: 1, gap: 4 },
});

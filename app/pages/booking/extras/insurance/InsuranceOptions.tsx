import { StyleSheet, View } from 'react-native';

import { getCoverTotal, getLowestCoverPrice, type InsuredTraveler } from '#/models/rules/covers';
import { Strong, Text, useTranslations } from '#/components/text';
import { MessageFormat } from '#/config/MessageFormat';

import { CoverSelection } from './CoverSelection';
import { findCover, getGroupState } from './coverGroups';
import { TravelInsuranceCard } from './TravelInsuranceCard';
import type { useInsuranceSelection } from './useInsuranceSelection';

interface Props {
  choice: ReturnType<typeof useInsuranceSelection>;
  isDomestic: boolean;
  onEdit: () => void;
}

const DeclineNotice = ({
  travelers,
  uninsured,
}: Record<'travelers' | 'uninsured', readonly InsuredTraveler[]>) => {
  const t = useTranslations();
  if (uninsured.length === 0) {
    return <Text tone="success">{t('NATIVE_BOOKING_TRAVELER_INSURANCE_PROTECTED')}</Text>;
  }
  if (uninsured.length < travelers.length) {
    const names = uninsured.map(({ name }) => name).join(', ');
    return <Text tone="error">{t('NATIVE_BOOKING_INSURANCE_UNINSURED', { names })}</Text>;
  }
  const [before, emphasis, after] = t('NATIVE_BOOKING_TRAVEL_NO_INSURANCE_TITLE').split('|');
  return (
    <Text tone="error">
      {before}
      <Strong>{emphasis}</Strong>
      {after}
    </Text>
  );
};

export const InsuranceOptions = ({ choice, isDomestic, onEdit }: Props) => {
  const { travelers, decision, declinedTotal, selectDecision, setTravelers } = choice;
  const t = useTranslations();
  // The full kit includes the basic insurance.
  const uninsured = travelers.filter((insured) => !findCover(insured, 'basic')?.isPaid);
  const isInKit = uninsured.length === 0;
  const lowestPrice = MessageFormat.formatCurrency(getLowestCoverPrice(travelers));
  const savings = getCoverTotal(travelers) || declinedTotal;
  const isDeclined = decision === 'decline';
  const isAdded = isInKit ? decision === 'add' : getGroupState(travelers, 'basic') === true;
  const addedColor = isAdded ? 'QV_GREEN' : 'QV_LIGHT_BLUE';
  const badge = isAdded
    ? 'NATIVE_BOOKING_TRAVEL_INSURANCE_ADDED'
    : 'NATIVE_BOOKING_TRAVEL_INSURANCE_SUGGESTED';
  return (
    <View
      role="radiogroup"
      aria-label={t('NATIVE_BOOKING_TRAVELER_INSURANCE_TITLE')}
      style={styles.options}
    >
      <TravelInsuranceCard
        title={t(
          isInKit ? 'NATIVE_BOOKING_INSURANCE_MORE' : 'NATIVE_BOOKING_TRAVELER_INSURANCE_ADDED',
        )}
        price={`${t('NATIVE_BOOKING_FLIGHT_RESULT_FROM')} ${lowestPrice} MXN ${t('NATIVE_ANCILLARIES_PER_PAX')}`}
        badge={isDeclined ? undefined : { text: t(badge), color: addedColor }}
        isSuggested
        isSelected={decision === 'add'}
        color={isDeclined ? 'GREY_LIGHT' : addedColor}
        onPress={() => selectDecision('add')}
      >
        <CoverSelection {...{ travelers, isDomestic, onEdit }} onChange={setTravelers} />
      </TravelInsuranceCard>
      <TravelInsuranceCard
        title={t(
          isInKit
            ? 'NATIVE_BOOKING_INSURANCE_KIT_IS_ENOUGH'
            : 'NATIVE_BOOKING_TRAVELER_INSURANCE_NOT_ADDED',
        )}
        price={
          // If the insurance completes a kit, the total is lower with it, so declining saves
          // nothing.
          !isInKit && savings
            ? `${t('NATIVE_BOOKING_TRAVEL_INSURANCE_NO_FROM')} ${MessageFormat.formatCurrency(savings)}, ${t('NATIVE_BOOKING_TRAVEL_INSURANCE_NO_FROM_NEXT')}`
            : undefined
        }
        isSelected={isDeclined}
        color={isDeclined ? (isInKit ? 'QV_GREEN' : 'QV_RED') : 'GREY_LIGHT'}
        onPress={() => selectDecision('decline')}
      >
        <DeclineNotice {...{ travelers, uninsured }} />
      </TravelInsuranceCard>
    </View>
  );
};

const styles = StyleSheet.create({ options: { gap: 12 } });

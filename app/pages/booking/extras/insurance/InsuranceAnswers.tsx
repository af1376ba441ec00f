import { Strong, Text, useTexts } from '#/components/text';
import { MessageFormat } from '#/config/MessageFormat';

import { AddInsurance } from './AddInsurance';
import { findCover, getGroupState } from './insuredPeople';
import { TravelInsuranceCard } from './TravelInsuranceCard';
import type { useInsuranceChoice } from './useInsuranceChoice';

interface Props {
  choice: ReturnType<typeof useInsuranceChoice>;
  isDomestic: boolean;
  /** Chooses for each traveller apart. */
  onEdit: () => void;
}

/** What it means to travel without insurance; the middle part is the heart of it. */
const DeclineNotice = () => {
  const t = useTexts();
  const [before, heart, after] = t('NATIVE_BOOKING_TRAVEL_NO_INSURANCE_TITLE').split('|');
  return (
    <Text tone="urgent">
      {before}
      <Strong>{heart}</Strong>
      {after}
    </Text>
  );
};

/** The two answers: to travel with the insurance, or without. */
export const InsuranceAnswers = ({ choice, isDomestic, onEdit }: Props) => {
  const { people, answer, answerWith, setPeople } = choice;
  const t = useTexts();
  const basic = people[0] && findCover(people[0], 'basic');
  const price = MessageFormat.formatCurrency(basic?.price);
  // Where the insurance completes a kit, everything costs less with it.
  const saves = (basic?.price ?? 0) > 0;
  const isDeclined = answer === 'decline';
  const isAdded = getGroupState(people, 'basic') === true;
  const addedColor = isAdded ? 'QV_GREEN' : 'QV_LIGHT_BLUE';
  const badge = isAdded
    ? 'NATIVE_BOOKING_TRAVEL_INSURANCE_ADDED'
    : 'NATIVE_BOOKING_TRAVEL_INSURANCE_SUGGESTED';
  return (
    <>
      <TravelInsuranceCard
        title={t('NATIVE_BOOKING_TRAVELER_INSURANCE_ADDED')}
        price={`${t('NATIVE_BOOKING_FLIGHT_RESULT_FROM')} ${price} MXN ${t('NATIVE_ANCILLARIES_PER_PAX')}`}
        badge={isDeclined ? undefined : { text: t(badge), color: addedColor }}
        isChosen={answer === 'add'}
        color={isDeclined && !isAdded ? 'GREY_LIGHT' : addedColor}
        onPress={() => answerWith('add')}
      >
        <AddInsurance {...{ people, isDomestic, onEdit }} onChange={setPeople} />
      </TravelInsuranceCard>
      <TravelInsuranceCard
        title={t('NATIVE_BOOKING_TRAVELER_INSURANCE_NOT_ADDED')}
        price={
          saves
            ? `${t('NATIVE_BOOKING_TRAVEL_INSURANCE_NO_FROM')} ${price} ${t('NATIVE_BOOKING_TRAVEL_INSURANCE_NO_FROM_NEXT')}`
            : undefined
        }
        isChosen={isDeclined}
        color={isDeclined ? 'QV_RED' : 'GREY_LIGHT'}
        onPress={() => answerWith('decline')}
      >
        <DeclineNotice />
      </TravelInsuranceCard>
    </>
  );
};

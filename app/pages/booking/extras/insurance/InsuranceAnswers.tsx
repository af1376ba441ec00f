import type { Insured } from '#/models/rules/covers';
import { Strong, Text, useTexts } from '#/components/text';
import { MessageFormat } from '#/config/MessageFormat';

import { AddInsurance } from './AddInsurance';
import { type CoverGroup, findCover, getGroupState } from './insuredPeople';
import { TravelInsuranceCard } from './TravelInsuranceCard';
import type { useInsuranceChoice } from './useInsuranceChoice';

interface Props {
  choice: ReturnType<typeof useInsuranceChoice>;
  isDomestic: boolean;
  /** Chooses for each traveller apart, beginning with one of the covers. */
  onEdit: (group?: CoverGroup) => void;
}

/** What it means to travel without insurance; the middle part is the heart of it. */
const DeclineNotice = ({
  people,
  uninsured,
}: Record<'people' | 'uninsured', readonly Insured[]>) => {
  const t = useTexts();
  if (uninsured.length === 0) {
    return <Text tone="good">{t('NATIVE_BOOKING_TRAVELER_INSURANCE_PROTECTED')}</Text>;
  }
  if (uninsured.length < people.length) {
    const names = uninsured.map(({ name }) => name).join(', ');
    return <Text tone="urgent">{t('NATIVE_BOOKING_INSURANCE_UNINSURED', { names })}</Text>;
  }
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
  // Whoever has the whole kit is insured with it.
  const uninsured = people.filter((insured) => !findCover(insured, 'basic')?.isPaid);
  // Where the insurance completes a kit, everything costs less with it.
  const saves = uninsured.length > 0 && (basic?.price ?? 0) > 0;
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
        title={t(
          uninsured.length > 0
            ? 'NATIVE_BOOKING_TRAVELER_INSURANCE_NOT_ADDED'
            : 'NATIVE_BOOKING_INSURANCE_KIT_IS_ENOUGH',
        )}
        price={
          saves
            ? `${t('NATIVE_BOOKING_TRAVEL_INSURANCE_NO_FROM')} ${price} ${t('NATIVE_BOOKING_TRAVEL_INSURANCE_NO_FROM_NEXT')}`
            : undefined
        }
        isChosen={isDeclined}
        color={isDeclined ? 'QV_RED' : 'GREY_LIGHT'}
        onPress={() => answerWith('decline')}
      >
        <DeclineNotice {...{ people, uninsured }} />
      </TravelInsuranceCard>
    </>
  );
};

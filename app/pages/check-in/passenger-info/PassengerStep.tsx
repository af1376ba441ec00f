import { Link } from '#/components/controls/link';
import { Step, StepFooter, type StepControl, type StepTrip } from '#/components/step';
import { Text, useTexts } from '#/components/text';

import { PassengerHeader } from '../shared/PassengerHeader';
import type { OpenedPassenger } from './openPassenger';
import { PassengerContext } from './PassengerContext';
import { PassengerForm } from './PassengerForm';
import { SectionsContext, type SectionsView, useSectionsView } from './SectionsContext';
import { getSectionName } from './sectionTitles';
import { useBetterCabinOffer } from './useBetterCabinOffer';
import { useSavePassenger } from './useSavePassenger';

interface Props {
  step: StepControl;
  trip: StepTrip;
  passenger: OpenedPassenger;
}

interface MissingProps {
  sections: SectionsView;
  isToUsa: boolean;
}

/** Names the next section that lacks something, and leads there. On a small phone there is no room for all names. */
const Missing = ({ sections: { missing, leadToMissing }, isToUsa }: MissingProps) => {
  const t = useTexts();
  const [next, ...others] = missing;
  if (!next) {
    return (
      <Text variant="caption" tone="good">
        {t('NATIVE_HAVE_FILLED_COPY')}
      </Text>
    );
  }
  const section = t(getSectionName(next, isToUsa));
  return (
    <Link onPress={leadToMissing}>
      {t('NATIVE_PASSENGER_INFO_MISSING', {
        sections:
          others.length > 0
            ? t('NATIVE_PASSENGER_INFO_MISSING_AND_MORE', { section, count: others.length })
            : section,
      })}
    </Link>
  );
};

/** The page of one traveller, once everything is there that it asks and knows. */
export const PassengerStep = ({ step, trip, passenger }: Props) => {
  const t = useTexts();
  const sections = useSectionsView(passenger);
  const save = useSavePassenger(step, trip, passenger);
  useBetterCabinOffer(step, trip, passenger.passengerIndex);
  const { passengerIndex, travelersNumber, traveler, isContactTracingUSA } = passenger;

  return (
    <Step
      step={step}
      progress={1}
      scrolls={false}
      header={
        <PassengerHeader
          {...{ traveler, passengerIndex, travelersNumber }}
          flowObject={step.props.flowObject}
        />
      }
      footer={
        <StepFooter
          button={{
            text: t('NATIVE_CHECKIN_CONTINUE'),
            isDisabled: sections.missing.length > 0,
            onPress: save,
          }}
        >
          <Missing sections={sections} isToUsa={isContactTracingUSA} />
        </StepFooter>
      }
    >
      <PassengerContext value={passenger}>
        <SectionsContext value={sections}>
          <PassengerForm form={passenger.form} />
        </SectionsContext>
      </PassengerContext>
    </Step>
  );
};

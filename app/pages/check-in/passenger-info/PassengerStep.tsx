import { Link } from '#/components/controls/link';
import { Step, StepFooter, type StepControl, type StepTrip } from '#/components/step';
import { Text, useTexts } from '#/components/text';

import { PassengerHeader } from '../shared/PassengerHeader';
import type { OpenedPassenger } from './openPassenger';
import { PassengerContext } from './PassengerContext';
import { PassengerForm } from './PassengerForm';
import { SectionsContext, useSectionsView } from './SectionsContext';
import { getSectionTitle } from './sectionTitles';
import { useBetterCabinOffer } from './useBetterCabinOffer';
import { useSavePassenger } from './useSavePassenger';

interface Props {
  step: StepControl;
  trip: StepTrip;
  passenger: OpenedPassenger;
}

/** The page of one traveller, once everything is there that it asks and knows. */
export const PassengerStep = ({ step, trip, passenger }: Props) => {
  const t = useTexts();
  const sections = useSectionsView(passenger);
  const { missing } = sections;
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
            isDisabled: missing.length > 0,
            onPress: save,
          }}
        >
          {missing[0] ? (
            <Link onPress={() => sections.setOpenSection(missing[0] ?? null)}>
              {t('NATIVE_PASSENGER_INFO_MISSING', {
                sections: missing
                  .map((section) => t(getSectionTitle(section, isContactTracingUSA)))
                  .join(', '),
              })}
            </Link>
          ) : (
            <Text variant="caption" tone="good">
              {t('NATIVE_HAVE_FILLED_COPY')}
            </Text>
          )}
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

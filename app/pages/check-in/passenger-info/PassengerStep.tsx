import { Link } from '#/components/controls/link';
import { Step, StepFooter, type StepControl, type StepTrip } from '#/components/step';
import { Text, useTexts } from '#/components/text';

import { describePassenger } from '../shared/PassengerHeader';
import type { OpenedPassenger } from './openPassenger';
import { PassengerForm } from './PassengerForm';
import { PassengerSections } from './PassengerSections';
import { useSections } from './SectionsContext';
import { useBetterCabinOffer } from './useBetterCabinOffer';
import { useCompanyReport } from './useCompanyReport';
import { useSavePassenger } from './useSavePassenger';

interface Props {
  step: StepControl;
  trip: StepTrip;
  passenger: OpenedPassenger;
}

const Footer = ({ save }: { save: () => unknown }) => {
  const t = useTexts();
  const { missing, leadToMissing } = useSections();
  return (
    <StepFooter
      button={{
        text: t('NATIVE_CHECKIN_CONTINUE'),
        isDisabled: missing.length > 0,
        onPress: save,
      }}
    >
      {missing.length > 0 ? (
        <Link onPress={leadToMissing}>{t('NATIVE_MUST_FILL_IN_COPY')}</Link>
      ) : (
        <Text tone="good">{t('NATIVE_HAVE_FILLED_COPY')}</Text>
      )}
    </StepFooter>
  );
};

/** The page of one traveller, once everything is there that it asks and knows. */
export const PassengerStep = ({ step, trip, passenger }: Props) => {
  const save = useSavePassenger(step, trip, passenger);
  useBetterCabinOffer(step, trip, passenger.passengerIndex);
  useCompanyReport(trip);
  const { passengerIndex, travelersNumber, traveler } = passenger;
  const { flowObject } = step.props;
  const top = describePassenger({ traveler, flowObject, passengerIndex, travelersNumber });

  return (
    <PassengerSections passenger={passenger}>
      <Step step={step} progress={1} {...top} footer={<Footer save={save} />}>
        <PassengerForm
          form={passenger.form}
          headWay={top.head ? top.head.height - top.head.minHeight : 0}
        />
      </Step>
    </PassengerSections>
  );
};

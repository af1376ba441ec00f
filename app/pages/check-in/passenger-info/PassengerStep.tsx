import { useSelector } from 'react-redux';

import { Link } from '#/components/controls/link';
import { Step, StepFooter, type StepControl, type StepTrip } from '#/components/step';
import { Text, useTexts } from '#/components/text';
import type { RootState } from '#/store/asyncActions';

import { describePassenger } from '../shared/PassengerHeader';
import type { OpenedPassenger } from './openPassenger';
import { usePassenger } from './PassengerContext';
import { PassengerForm } from './PassengerForm';
import { PassengerSections } from './PassengerSections';
import { useSections } from './SectionsContext';
import { getSectionName } from './sectionTitles';
import { useBetterCabinOffer } from './useBetterCabinOffer';
import { useCompanyReport } from './useCompanyReport';
import { useSavePassenger } from './useSavePassenger';

interface Props {
  step: StepControl;
  trip: StepTrip;
  passenger: OpenedPassenger;
}

/** Names the next section that lacks something, and leads there. On a small phone there is no room for all names. */
const Missing = () => {
  const t = useTexts();
  const { missing, leadToMissing } = useSections();
  const { isContactTracingUSA: isToUsa, passengerIndex } = usePassenger();
  const livesInUsa = useSelector(({ travelersResidence }: RootState) =>
    travelersResidence.some((one) => one.passengerIndex === passengerIndex && one.isLivingInUSA),
  );
  const [next, ...others] = missing;
  if (!next) {
    return <Text tone="good">{t('NATIVE_HAVE_FILLED_COPY')}</Text>;
  }
  const section = t(getSectionName(next, { isToUsa, livesInUsa }));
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

const Footer = ({ save }: { save: () => unknown }) => {
  const t = useTexts();
  const { missing } = useSections();
  return (
    <StepFooter
      button={{
        text: t('NATIVE_CHECKIN_CONTINUE'),
        isDisabled: missing.length > 0,
        onPress: save,
      }}
    >
      <Missing />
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

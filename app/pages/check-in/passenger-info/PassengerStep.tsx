import Link from '#/components/controls/link/Link';
import { Step, StepFooter, type StepControl, type StepTrip } from '#/components/step';
import { Text, useTranslations } from '#/components/text';

import { getPassengerHeaderProps } from '../shared/getPassengerHeaderProps';
import type { PassengerFormData } from './loadPassengerForm';
import { PassengerForm } from './PassengerForm';
import { PassengerProvider } from './PassengerProvider';
import { useSections } from './SectionsContext';
import { useCabinUpgradeOffer } from './useCabinUpgradeOffer';
import { useTrackCorporateCart } from './useTrackCorporateCart';
import { useSavePassenger } from './useSavePassenger';

interface Props {
  step: StepControl;
  trip: StepTrip;
  passenger: PassengerFormData;
}

const Footer = ({ save }: { save: () => unknown }) => {
  const t = useTranslations();
  const { incompleteSections, goToFirstMissingField } = useSections();
  return (
    <StepFooter
      button={{
        text: t('NATIVE_CHECKIN_CONTINUE'),
        isDisabled: incompleteSections.length > 0,
        onPress: save,
      }}
    >
      {incompleteSections.length > 0 ? (
        <Link onPress={goToFirstMissingField}>{t('NATIVE_MUST_FILL_IN_COPY')}</Link>
      ) : (
        <Text tone="success">{t('NATIVE_HAVE_FILLED_COPY')}</Text>
      )}
    </StepFooter>
  );
};

export const PassengerStep = ({ step, trip, passenger }: Props) => {
  const save = useSavePassenger(step, trip, passenger);
  useCabinUpgradeOffer(step, trip, passenger.passengerIndex);
  useTrackCorporateCart(trip);
  const { passengerIndex, travelersNumber, traveler } = passenger;
  const { flowObject } = step.props;
  const headerProps = getPassengerHeaderProps({
    traveler,
    flowObject,
    passengerIndex,
    travelersNumber,
  });

  return (
    <PassengerProvider passenger={passenger}>
      <Step step={step} checkInStep={1} {...headerProps} footer={<Footer save={save} />}>
        <PassengerForm
          form={passenger.form}
          headerShrinkDistance={
            headerProps.collapsingHeader
              ? headerProps.collapsingHeader.height - headerProps.collapsingHeader.minHeight
              : 0
          }
        />
      </Step>
    </PassengerProvider>
  );
};

import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';

import { PurchaseSignInLink } from '#/components/account/PurchaseSignInLink';
import { getBookingNavigatorButtons } from '#/components/booking/BookingBar';
import { transparentTopBarStyle, useRouteHeader } from '#/components/booking/useRouteHeader';
import { useTripDates } from '#/components/booking/useTripDates';
import Link from '#/components/controls/link/Link';
import Card from '#/components/layout/card/Card';
import { usePreloadScreens } from '#/components/page/usePreloadScreens';
import { Step, StepFooter, useBookingStep } from '#/components/step';
import { Text, useTranslations } from '#/components/text';
import { NavigationService } from '#/config/NavigationService';
import { ScreenNames } from '#/config/ScreenNames';
import type { StepProps, StepPropsOf } from '#/flows/engine/FlowPassProps';
import { useScreenEvents } from '#/platform/navigation';
import type { TravelerSlot } from '#/models/booking/travelerSlots';
import { InteractionStudioEventNames } from '#/services/interactionStudioEvents';
import { retrieveISEvents } from '#/store/api/personalizationActions';
import type { AppDispatch } from '#/store/asyncActions';
import {
  setAcceptedTUACharge,
  setEnableInsuranceAncillarySelect,
} from '#/store/booking/bookingFlowActions';
import { checkIsSignedIn } from '#/store/sessionSelectors';

import { openPassengerPicker } from '../shared/openPassengerPicker';
import { getPassengersDescription } from '#/components/purchase/getPassengersDescription';
import { FareLock } from '../shared/fare-lock/FareLock';
import { FareLockSheet } from '../shared/fare-lock/FareLockSheet';
import { AgeRestriction } from './AgeRestriction';
import { Notices } from './Notices';
import { SlotPager } from './SlotPager';
import { useContinueFromPassengers } from './useContinueFromPassengers';
import { useFareLockPrompt } from './useFareLockPrompt';
import { useTravelerSlots } from './useTravelerSlots';

declare module '#/config/ScreenProps' {
  interface ScreenProps {
    BOOKING_PASSENGER_SELECTION: StepProps;
  }
}

const NEXT_SCREENS = [
  ScreenNames.BOOKING_PASSENGER_SELECTION_PASSENGERS_PICKER_MODAL,
  ScreenNames.BOOKING_PASSENGER_SELECTION_BOOKING_ADD_PASSENGER,
  ScreenNames.BOOKING_PASSENGER_SELECTION_TUA_SUMMARY_OVERLAY,
] as const;

const SignInLink = () => {
  const t = useTranslations();
  return useSelector(checkIsSignedIn) ? null : (
    <View style={styles.signIn}>
      <PurchaseSignInLink underline icon="PROFILE_SHAPE" color="WHITE" underlineColor="WHITE">
        {t('NATIVE_WELCOMELOGIN_TITLE')}
      </PurchaseSignInLink>
    </View>
  );
};

const useResetNextSteps = () => {
  const dispatch = useDispatch<AppDispatch>();
  useScreenEvents({
    componentDidAppear: () => {
      dispatch(setEnableInsuranceAncillarySelect(false));
      dispatch(setAcceptedTUACharge(false));
    },
  });
  useEffect(() => {
    void dispatch(retrieveISEvents({ action: InteractionStudioEventNames.PAGINA_PASAJEROS }));
  }, [dispatch]);
};

const formatSlotCounts = (slots: readonly TravelerSlot[]): string => {
  const count = (passengerType: TravelerSlot['type']) =>
    slots.filter(({ type }) => type === passengerType).length;
  return getPassengersDescription({
    ADULT: count('ADULT'),
    CHILD: count('CHILD'),
    INFANT: count('INFANT'),
  });
};

/**
 * Lists the travelers by type, with a link to change their number: a girl of 15, for example, needs
 * the slot of an adult.
 */
const PassengerCountSummary = ({ slots }: { slots: readonly TravelerSlot[] }) => {
  const t = useTranslations();
  const dispatch = useDispatch<AppDispatch>();
  const openPassengerCount = async () => {
    // The search lies below the steps.
    await NavigationService.dismissAllModals();
    dispatch(openPassengerPicker());
  };
  return (
    <View style={styles.travelers}>
      <Text tone="secondary">{formatSlotCounts(slots)}</Text>
      <Link underline onPress={openPassengerCount}>
        {t('NATIVE_BOOKING_PAX_SELECTION_CHANGE_PARTY')}
      </Link>
    </View>
  );
};

const Passengers = (props: StepPropsOf<'BOOKING_PASSENGER_SELECTION'>) => {
  const t = useTranslations();
  const step = useBookingStep(props, { name: 'bookPassengers', stepNumber: 3 });
  const {
    isReady,
    isFull,
    areAccompanied,
    firstIncompleteSlot,
    setActive,
    goToSlot,
    ...slotState
  } = useTravelerSlots();
  const routeHeader = useRouteHeader({
    title: t('NATIVE_BOOKING_PAX_SELECTION_HEADER_TITLE', { total: slotState.slots.length }),
    subtitle: useTripDates(),
    image: 'BOOKING_PASSENGERS_HEADER',
    overlap: 90,
  });
  const [isTooYoung, setIsTooYoung] = useState(false);
  const fareLockPrompt = useFareLockPrompt(isFull);
  const continueBooking = useContinueFromPassengers(step, slotState.slots);
  useResetNextSteps();
  usePreloadScreens(NEXT_SCREENS);

  const checkAndContinue = () => {
    if (!areAccompanied) return setIsTooYoung(true);
    if (firstIncompleteSlot >= 0) return goToSlot(firstIncompleteSlot);
    fareLockPrompt.markAsContinued();
    return continueBooking();
  };
  const isLast = isFull || slotState.slots.length === 1;
  const buttonText = t(
    isLast ? 'NATIVE_BOOKING_PAX_SELECTION_COMPLETED_CTA' : 'NATIVE_BOOKING_PAX_SELECTION_CTA',
  );
  return (
    <>
      <Step
        step={step}
        collapsingHeader={routeHeader}
        header={<Notices />}
        footer={
          <StepFooter
            button={{ text: buttonText, isDisabled: !isReady, onPress: checkAndContinue }}
          />
        }
      >
        <SignInLink />
        <SlotPager {...slotState} onPageChange={setActive} onSelectSlot={goToSlot} />
        <PassengerCountSummary slots={slotState.slots} />
        {isFull && step.cart?.fareLockOffer && (
          <Card padding={16}>
            <FareLock />
          </Card>
        )}
      </Step>
      <FareLockSheet visible={fareLockPrompt.isOpen} onClose={fareLockPrompt.close} />
      <AgeRestriction isVisible={isTooYoung} onClose={() => setIsTooYoung(false)} />
    </>
  );
};

Passengers.navigatorStyle = transparentTopBarStyle;
Passengers.navigatorButtons = getBookingNavigatorButtons();

const styles = StyleSheet.create({
  signIn: { alignItems: 'flex-end' },
  travelers: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    columnGap: 16,
  },
});

export default Passengers;

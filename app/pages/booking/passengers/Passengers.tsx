import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';

import { SignInOverPurchase } from '#/components/account/SignInOverPurchase';
import { bookingButtons } from '#/components/booking/BookingBar';
import { barOverHead, useRouteHead } from '#/components/booking/useRouteHead';
import { useTripDates } from '#/components/booking/useTripDates';
import { Link } from '#/components/controls/link';
import { Card } from '#/components/layout/card';
import { useNextScreens } from '#/components/page/useNextScreens';
import { Step, StepFooter, useBookingStep } from '#/components/step';
import { Text, useTexts } from '#/components/text';
import { NavigationService } from '#/config/NavigationService';
import { ScreenNames } from '#/config/ScreenNames';
import type { StepProps, StepPropsOf } from '#/flows/engine/FlowPassProps';
import { useScreenEvents } from '#/platform/navigation';
import type { TravelerSlot } from '#/models/booking/travelerSlots';
import { InteractionStudioEventNames } from '#/services/interactionStudioEvents';
import { retrieveISEvents } from '#/store/api/personalisationActions';
import type { AppDispatch } from '#/store/asyncActions';
import {
  setAcceptedTUACharge,
  setEnableInsuranceAncillarySelect,
} from '#/store/bookingFlowActions';
import { checkIsSignedIn } from '#/store/sessionSelectors';

import { chooseParty } from '../shared/chooseParty';
import { getPassengersDescription } from '../shared/getPassengersDescription';
import { FareLock } from '../shared/hold-fare/FareLock';
import { FareLockSheet } from '../shared/hold-fare/FareLockSheet';
import { AgeRestriction } from './AgeRestriction';
import { Notices } from './Notices';
import { Places } from './Places';
import { useGoOn } from './useGoOn';
import { useLockOffer } from './useLockOffer';
import { usePlaces } from './usePlaces';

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
  const t = useTexts();
  return useSelector(checkIsSignedIn) ? null : (
    <View style={styles.signIn}>
      <SignInOverPurchase underline icon="PROFILE_SHAPE" color="WHITE" underlineColor="WHITE">
        {t('NATIVE_WELCOMELOGIN_TITLE')}
      </SignInOverPurchase>
    </View>
  );
};

/** What the steps after this one begin with, however often somebody comes back. */
const useFreshStart = () => {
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

/** "2 adults, 1 infant" */
const describeSlots = (slots: readonly TravelerSlot[]): string => {
  const count = (wanted: TravelerSlot['type']) =>
    slots.filter(({ type }) => type === wanted).length;
  return getPassengersDescription({
    ADULT: count('ADULT'),
    CHILD: count('CHILD'),
    INFANT: count('INFANT'),
  });
};

/** Who travels, and the way to another number of them: a girl of 15 needs the place of an adult. */
const Party = ({ slots }: { slots: readonly TravelerSlot[] }) => {
  const t = useTexts();
  const dispatch = useDispatch<AppDispatch>();
  const change = async () => {
    // The search lies below the steps.
    await NavigationService.dismissAllModals();
    dispatch(chooseParty());
  };
  return (
    <View style={styles.party}>
      <Text tone="quiet">{describeSlots(slots)}</Text>
      <Link underline onPress={change}>
        {t('NATIVE_BOOKING_PAX_SELECTION_CHANGE_PARTY')}
      </Link>
    </View>
  );
};

/** Asks who takes each place of the booking. */
const Passengers = (props: StepPropsOf<'BOOKING_PASSENGER_SELECTION'>) => {
  const t = useTexts();
  const step = useBookingStep(props, { name: 'bookPassengers', place: 3 });
  const head = useRouteHead({
    title: t('NATIVE_BOOKING_PAX_SELECTION_HEADER_TITLE'),
    subtitle: useTripDates(),
    image: 'BOOKING_PASSENGERS_HEADER',
    overlap: 90,
  });
  const { isReady, isFull, areAccompanied, gap, setActive, show, ...places } = usePlaces();
  const [isTooYoung, setTooYoung] = useState(false);
  const lockOffer = useLockOffer(isFull);
  const goOn = useGoOn(step, places.slots);
  useFreshStart();
  useNextScreens(NEXT_SCREENS);

  const checkAndGoOn = () => {
    if (!areAccompanied) return setTooYoung(true);
    if (gap >= 0) return show(gap);
    lockOffer.prepare();
    return goOn();
  };
  const isLast = isFull || places.slots.length === 1;
  const way = t(
    isLast ? 'NATIVE_BOOKING_PAX_SELECTION_COMPLETED_CTA' : 'NATIVE_BOOKING_PAX_SELECTION_CTA',
  );
  return (
    <>
      <Step
        step={step}
        head={head}
        header={<Notices />}
        footer={<StepFooter button={{ text: way, isDisabled: !isReady, onPress: checkAndGoOn }} />}
      >
        <SignInLink />
        <Places {...places} onPage={setActive} onShow={show} />
        <Party slots={places.slots} />
        {isFull && step.cart?.fareLockOffer && (
          <Card padding={16}>
            <FareLock />
          </Card>
        )}
      </Step>
      <FareLockSheet visible={lockOffer.isOpen} onClose={lockOffer.close} />
      <AgeRestriction isVisible={isTooYoung} onClose={() => setTooYoung(false)} />
    </>
  );
};

Passengers.navigatorStyle = barOverHead;
Passengers.navigatorButtons = bookingButtons();

const styles = StyleSheet.create({
  signIn: { alignItems: 'flex-end' },
  party: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    columnGap: 16,
  },
});

export default Passengers;

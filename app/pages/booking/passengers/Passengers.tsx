import { useEffect, useRef, useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';

import { useRouteHead } from '#/components/booking/useRouteHead';
import { Link } from '#/components/controls/link';
import Pager, { type PagerHandle } from '#/components/layout/pager';
import { OverlayWarning } from '#/components/overlays/overlay-warning';
import { Step, StepFooter, useBookingStep } from '#/components/step';
import { useTexts } from '#/components/text';
import { NavigationService } from '#/config/NavigationService';
import { ScreenNames } from '#/config/ScreenNames';
import type { StepProps, StepPropsOf } from '#/flows/engine/FlowPassProps';
import { findEmptySlot, isFirstPaxFulfilled } from '#/models/booking/travelerSlots';
import { useScreenEvents } from '#/platform/navigation';
import { InteractionStudioEventNames } from '#/services/interactionStudioEvents';
import { retrieveISEvents } from '#/store/api/personalisationActions';
import type { AppDispatch } from '#/store/asyncActions';
import {
  setAcceptedTUACharge,
  setEnableInsuranceAncillarySelect,
} from '#/store/bookingFlowActions';
import { asksCubaPurpose, getTravelerSlots } from '#/store/bookingTravelers';
import { checkIsSignedIn } from '#/store/sessionSelectors';

import { Notices } from './Notices';
import { findProblems } from './problems';
import { SlotCard } from './SlotCard';
import { SlotDots } from './SlotDots';
import { useGoOn } from './useGoOn';
import { useTripDates } from './useTripDates';

declare module '#/config/ScreenProps' {
  interface ScreenProps {
    BOOKING_PASSENGER_SELECTION: StepProps & {
      /** Opened from the cart to change somebody: it closes when that is saved. */
      openAsModal?: boolean;
    };
  }
}

/** So much of the next traveller's card shows at both sides. */
const NEIGHBOURS = 24;

const WARNING = 'NATIVE_BOOKING_MODAL_AGE_RESTRICTION_';

/** Asks who takes each place of the booking. */
const Passengers = (props: StepPropsOf<'BOOKING_PASSENGER_SELECTION'>) => {
  const { componentId, openAsModal: isAside } = props;
  const t = useTexts();
  const dispatch = useDispatch<AppDispatch>();
  const step = useBookingStep(props, { name: 'bookPassengers', place: 3, isAside });
  const head = useRouteHead({ subtitle: useTripDates() });
  const isMember = useSelector(checkIsSignedIn);
  const slots = useSelector(getTravelerSlots);
  const problems = findProblems(slots, useSelector(asksCubaPurpose));
  const empty = findEmptySlot(slots);
  const [active, setActive] = useState(Math.max(empty, 0));
  const { width } = useWindowDimensions();
  const pager = useRef<PagerHandle>(null);
  const { isTooYoung, closeWarning, checkAges, goOn } = useGoOn(step, slots);

  const show = (index: number) => {
    setActive(index);
    pager.current?.goTo(index);
  };
  const isReady = Boolean(slots[active]?.passenger) && problems[active]?.length === 0;
  useScreenEvents(componentId, {
    componentDidAppear: () => {
      dispatch(setEnableInsuranceAncillarySelect(false));
      dispatch(setAcceptedTUACharge(false));
      if (isReady && empty >= 0) show(empty);
    },
  });
  useEffect(() => {
    void dispatch(retrieveISEvents({ action: InteractionStudioEventNames.PAGINA_PASAJEROS }));
  }, [dispatch]);

  const openForm = (passengerIndex: number) =>
    NavigationService.showModal({
      screen: ScreenNames.BOOKING_PASSENGER_SELECTION_BOOKING_ADD_PASSENGER,
      passProps: { passengerIndex },
    });
  const choose = (passengerIndex: number) =>
    isMember
      ? NavigationService.showModal({
          screen: ScreenNames.BOOKING_PASSENGER_SELECTION_PASSENGERS_PICKER_MODAL,
          passProps: { passengerIndex },
        })
      : openForm(passengerIndex);
  const continueOrMove = () => {
    if (!checkAges()) return undefined;
    const gap = empty >= 0 ? empty : problems.findIndex((found) => found.length > 0);
    return gap >= 0 ? show(gap) : goOn();
  };

  return (
    <>
      <Step
        step={step}
        head={head}
        header={<Notices />}
        title={t('NATIVE_BOOKING_PAX_SELECTION_HEADER_TITLE')}
        footer={
          <StepFooter
            button={{
              text: t(
                empty < 0
                  ? 'NATIVE_BOOKING_PAX_SELECTION_COMPLETED_CTA'
                  : 'NATIVE_BOOKING_PAX_SELECTION_CTA',
              ),
              isDisabled: !isReady,
              onPress: continueOrMove,
            }}
          />
        }
      >
        {!isMember && (
          <Link
            onPress={() => NavigationService.showOverlay({ screen: ScreenNames.LOGIN_OVERLAY })}
          >
            {t('NATIVE_BOOKING_LOGIN_MODAL_TITLE')}
          </Link>
        )}
        <View style={styles.wide}>
          <Pager
            ref={pager}
            index={active}
            onPage={setActive}
            itemWidth={width - NEIGHBOURS}
            isLocked={!isFirstPaxFulfilled(slots)}
          >
            {slots.map((slot, index) => (
              <View key={index} style={styles.place}>
                <SlotCard
                  {...{ slot, index, isMember }}
                  problems={problems[index] ?? []}
                  onChoose={() => choose(index)}
                  onEdit={() => openForm(index)}
                />
              </View>
            ))}
          </Pager>
          <SlotDots slots={slots} active={active} onPress={show} />
        </View>
      </Step>
      <OverlayWarning
        visible={isTooYoung}
        title={t(`${WARNING}TITLE`)}
        description={t(`${WARNING}CONTENT`)}
        buttonRed={t(`${WARNING}CTA`)}
        actionRedButton={closeWarning}
      />
    </>
  );
};

export default Passengers;

const styles = StyleSheet.create({
  wide: { marginHorizontal: -16 },
  place: { flexGrow: 1, paddingHorizontal: 4, paddingVertical: 4 },
});

import { useEffect, useEffectEvent, useState } from 'react';
import {
  Animated,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  StyleSheet,
  View,
} from 'react-native';
import { useDispatch, useSelector } from 'react-redux';

import { barOverHead } from '#/components/booking/useRouteHead';
import {
  CobrandCard,
  FloatingCobrandCard,
  useCobrandSpot,
} from '#/components/content/cobrand-spot';
import { ButtonGeneral } from '#/components/controls/button-general';
import { useWork } from '#/components/controls/touchable/useWork';
import { FormScrollView } from '#/components/form/engine/FormScrollView';
import { hasNativeDriver } from '#/components/page/motion';
import { Notice } from '#/components/page/Notice';
import { Page } from '#/components/page/Page';
import { PageFooter } from '#/components/page/PageFooter';
import { Carousel } from '#/components/layout/pager';
import { CardNotKept } from '#/components/payment/CardNotKept';
import { useCashPayment } from '#/components/payment/CashReferences';
import { useTexts } from '#/components/text';
import { BridgePassOfLeg } from '#/components/trip/bridge-pass';
import { formatDateSmall } from '#/config/dates';
import { NavigationService } from '#/config/NavigationService';
import { BottomTabIds, closeNavigationButton, MAIN_STACK, TabIndex } from '#/config/tabs';
import TranslateManager from '#/config/TranslateManager';
import { endBooking } from '#/flows/bookingSteps';
import { buyAfterBooking } from '#/flows/actions/buyAfterBooking';
import { payHeldTrip } from '#/flows/actions/payHeldTrip';
import type { StepProps, StepPropsOf } from '#/flows/engine/FlowPassProps';
import { showAirport } from '#/models/booking/bridgePasses';
import type { PaidBooking } from '#/models/booking/paidBooking';
import { isHeld, PRIORITY_BOARDING } from '#/models/booking/travelerExtras';
import { useBackPress, useScreenEvents } from '#/platform/navigation';
import { getPNRUIModelByPNRCode } from '#/store/api/reservationSelectors';
import type { AppDispatch, RootState } from '#/store/asyncActions';
import { getPaidBooking } from '#/store/bookingSelectors';
import { getLanguage } from '#/store/sessionSelectors';
import { closeConfirmation } from '#/store/orders/paidBookings';
import { readBookedTrip } from '#/store/trips/bookedTrip';
import { getTripStatus } from '#/store/trips/tripStatus';

import { lacksPriority } from '../shared/prioritySegments';
import { SeatsSection } from '../shared/purchase/SeatsSection';
import { TravelersExtras } from '../shared/purchase/TravelersExtras';
import { useExtraTexts } from '../shared/purchase/useExtraTexts';
import { Bags } from './Bags';
import { CashInstructions } from './CashInstructions';
import { FlightCard } from './FlightCard';
import { Hero } from './Hero';
import { Holidays } from './Holidays';
import { Offers } from './Offers';
import { describeOutcome } from './outcome';
import { Receipt } from './Receipt';
import { RouteBar } from './RouteBar';
import { Section } from './Section';
import { usePurchaseReport } from './usePurchaseReport';

declare module '#/config/ScreenProps' {
  interface ScreenProps {
    BOOKING_CONFIRMATION: StepProps;
  }
}

type Props = StepPropsOf<'BOOKING_CONFIRMATION'>;

const DONE = 'done';
/** The heights of the page's beginning and end, in points. */
const HEAD = 500;
const END = 300;

/** Shows the list of trips, whatever somebody has last looked at there. */
const showTrips = () => {
  void NavigationService.popToRoot(BottomTabIds.MY_TRIPS);
  NavigationService.switchToTab(MAIN_STACK, { tabIndex: TabIndex.MY_TRIPS });
  return NavigationService.dismissAllModals();
};

/** Whichever way somebody leaves: what is paid lies behind them, and their trip before them. */
const useWayOut = (pnrCode?: string) => {
  const dispatch = useDispatch<AppDispatch>();
  useBackPress(() => {
    void showTrips();
    return true;
  });
  useScreenEvents({
    navigationButtonPressed: ({ buttonId }) => {
      if (buttonId === DONE) void showTrips();
    },
  });
  const end = useEffectEvent(() => {
    NavigationService.switchToTab(MAIN_STACK, { tabIndex: TabIndex.MY_TRIPS });
    if (pnrCode) dispatch(closeConfirmation(pnrCode));
    void dispatch(endBooking());
  });
  useEffect(() => () => end(), []);
};

/** The new trip, once it is on this device: sells more for it, and takes its payment where it waits for one. */
const useNewTrip = (componentId: string, booking: PaidBooking) => {
  const { pnrCode } = booking;
  const dispatch = useDispatch<AppDispatch>();
  const trip = useSelector((state: RootState) => getPNRUIModelByPNRCode(state, pnrCode));
  const isPaidSince = useSelector((state: RootState) => getTripStatus(state, pnrCode).isPaid);
  const [isMissing, setMissing] = useState(false);
  const [isBuying, buy] = useWork(async (what: 'bags' | 'extras') => {
    setMissing(false);
    setMissing(!(await dispatch(buyAfterBooking({ componentId, pnrCode, what }))));
  });
  const [isStarting, pay] = useWork(async () => {
    const held = trip ?? (await dispatch(readBookedTrip()));
    setMissing(!held);
    const legCode = held?.getAllLegs()[0]?.legCode;
    if (legCode) await dispatch(payHeldTrip({ componentId, pnrCode, legCode }));
  });
  const isPaid = describeOutcome(booking).isPaid || (trip !== null && isPaidSince);
  return { trip, isPaid, isBuying, buy, isStarting, pay, isMissing: isMissing && !trip };
};

/** Follows the page: what moves by it, and whether its first screen and its end are both out of sight. */
const useScrolling = () => {
  const [y] = useState(() => new Animated.Value(0));
  const [isAmid, setAmid] = useState(false);
  const [follow] = useState(() =>
    Animated.event([{ nativeEvent: { contentOffset: { y } } }], {
      useNativeDriver: hasNativeDriver,
      listener: ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
        const { contentOffset, contentSize, layoutMeasurement } = nativeEvent;
        const left = contentSize.height - layoutMeasurement.height - contentOffset.y;
        setAmid(contentOffset.y >= HEAD && left >= END);
      },
    }),
  );
  return { y, follow, isAmid };
};

const Content = ({ booking, componentId }: Props & { booking: PaidBooking }) => {
  const t = useTexts();
  const language = useSelector(getLanguage);
  const texts = useExtraTexts();
  const { trip, isPaid, isBuying, buy, isStarting, pay, isMissing } = useNewTrip(
    componentId,
    booking,
  );
  const cashPayment = useCashPayment(booking.pnrCode);
  usePurchaseReport(booking);
  const spot = useCobrandSpot('bkn');
  const { y, follow, isAmid } = useScrolling();

  const { cart, offerCodes } = booking;
  const choices = cart.fareChoices?.collection.toArray() ?? [];
  const from = showAirport(cart.getOriginByLegIndex(0), cart, 0);
  const to = showAirport(cart.getDestinationByLegIndex(0), cart, 0);
  const dates = cart
    .getAllSegments()
    .map(([first]) => formatDateSmall(first?.departureDateTime ?? undefined, language))
    .join(' – ');
  const hasExtras = cart
    .getTravelersCollection()
    ?.some(({ ancillaries }) => ancillaries.collection.some(isHeld));
  const offered = lacksPriority(cart)
    ? offerCodes
    : offerCodes.filter((code) => code !== PRIORITY_BOARDING);

  return (
    <Page
      scrolls={false}
      padded={false}
      footer={
        <PageFooter>
          {isMissing && (
            <Notice kind="warning">{t('NATIVE_BOOKING_CONFIRMATION_TRIP_MISSING')}</Notice>
          )}
          {isPaid ? (
            <ButtonGeneral size="big" onPress={showTrips}>
              {t('NATIVE_BOOKING_CONFIRMATION_TO_TRIPS')}
            </ButtonGeneral>
          ) : (
            <View style={styles.buttons}>
              <ButtonGeneral
                type="outline"
                color="QV_LIGHT_BLUE"
                onPress={showTrips}
                style={styles.button}
              >
                {t('NATIVE_BOOKING_CONFIRMATION_TO_TRIPS')}
              </ButtonGeneral>
              <ButtonGeneral
                requireInternet
                isLoading={isStarting}
                onPress={pay}
                style={styles.button}
              >
                {t('NATIVE_MY_TRIPS_ON_HOLD_PAY')}
              </ButtonGeneral>
            </View>
          )}
        </PageFooter>
      }
    >
      <FormScrollView onFollow={follow} style={styles.scroller}>
        <Hero {...{ booking, from, to, dates }} />
        <View style={styles.content}>
          <CardNotKept />
          {cashPayment && !isPaid && <CashInstructions payment={cashPayment} />}
          {trip?.getAllLegs().map((leg) => (
            <BridgePassOfLeg key={leg.legCode} pnr={trip} leg={leg} bannerType="CONFIRMATION" />
          ))}
          <Carousel name={t('NATIVE_BOOKING_CART_STEP_TITLE_FLIGHTS')} style={styles.edge}>
            {choices.map((choice, place) => (
              <FlightCard key={place} {...{ cart, choice }} legIndex={place} />
            ))}
          </Carousel>
          <Section title={t('NATIVE_BOOKING_CART_STEP_TITLE_SEATS')}>
            <SeatsSection cart={cart} />
          </Section>
          <Bags
            {...{ cart, trip }}
            onAdd={isPaid ? () => buy('bags') : undefined}
            isAdding={isBuying}
          />
          {hasExtras && (
            <Section title={t('NATIVE_BOOKING_CART_STEP_TITLE_EXTRA')}>
              <TravelersExtras isBoughtOnly cart={cart} />
            </Section>
          )}
          <Receipt booking={booking} isPaid={isPaid} />
          {isPaid && (
            <Offers
              offers={texts.filter(({ type }) => offered.includes(type))}
              onOpen={() => buy('extras')}
              isOpening={isBuying}
            />
          )}
          {isPaid && <Holidays />}
          {spot && <CobrandCard spot={spot} />}
        </View>
      </FormScrollView>
      {spot && <FloatingCobrandCard spot={spot} isShown={isAmid} />}
      <RouteBar {...{ y, from, to, dates }} />
    </Page>
  );
};

/** The screen BOOKING_CONFIRMATION, the last of a booking: what was bought, and what follows. */
const BookingConfirmation = (props: Props) => {
  const booking = useSelector(getPaidBooking);
  useWayOut(booking?.pnrCode);
  return booking ? <Content {...props} booking={booking} /> : <Page />;
};

BookingConfirmation.navigatorStyle = barOverHead;
BookingConfirmation.navigatorButtons = {
  get rightButtons() {
    const accessibilityLabel = TranslateManager.get('NATIVE_CHECKIN_CONFIRMATION_DONE');
    return [{ ...closeNavigationButton, id: DONE, accessibilityLabel }];
  },
};

export default BookingConfirmation;

const styles = StyleSheet.create({
  scroller: { flex: 1 },
  content: { gap: 16, padding: 16 },
  // Over the margins of the page.
  edge: { marginHorizontal: -16 },
  buttons: { flexDirection: 'row', gap: 12 },
  button: { flex: 1 },
});

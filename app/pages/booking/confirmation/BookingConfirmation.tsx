import { useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import { barOverHead } from '#/components/booking/useRouteHead';
import {
  CobrandCard,
  FloatingCobrandCard,
  useCobrandSpot,
} from '#/components/content/cobrand-spot';
import { FormScrollView } from '#/components/form/engine/FormScrollView';
import { Page } from '#/components/page/Page';
import { Carousel } from '#/components/layout/pager';
import { CardNotKept } from '#/components/payment/CardNotKept';
import { useCashPayment } from '#/components/payment/CashReferences';
import { useTexts } from '#/components/text';
import { BridgePassOfLeg } from '#/components/trip/bridge-pass';
import { useFreshTrips } from '#/components/trip/fresh-status';
import { formatDateSmall } from '#/config/dates';
import { closeNavigationButton } from '#/config/tabs';
import TranslateManager from '#/config/TranslateManager';
import type { StepProps, StepPropsOf } from '#/flows/engine/FlowPassProps';
import { showAirport } from '#/models/booking/bridgePasses';
import { type PaidBooking, readPaidBooking } from '#/models/booking/paidBooking';
import type { RootState } from '#/store/asyncActions';
import { findCashPayment } from '#/store/purchases/cashPayment';
import { usePurchaseStatus } from '#/store/purchases/purchaseStatus';
import { getLanguage } from '#/store/sessionSelectors';

import { SeatsSection } from '../shared/purchase/SeatsSection';
import { TravelersExtras } from '../shared/purchase/TravelersExtras';
import { useExtraTexts } from '../shared/purchase/useExtraTexts';
import { Bags } from './Bags';
import { CashInstructions } from './CashInstructions';
import { FlightCard } from './FlightCard';
import { Hero } from './Hero';
import { Holidays } from './Holidays';
import { listOffers } from './listOffers';
import { Offers } from './Offers';
import { Receipt } from './Receipt';
import { RouteBar } from './RouteBar';
import { Section } from './Section';
import { useNewTrip } from './useNewTrip';
import { usePurchaseReport } from './usePurchaseReport';
import { useScrolling } from './useScrolling';
import { DONE, useWayOut } from './useWayOut';
import { WayOn } from './WayOn';

declare module '#/config/ScreenProps' {
  interface ScreenProps {
    BOOKING_CONFIRMATION: StepProps & { pnrCode: string };
  }
}

type Props = StepPropsOf<'BOOKING_CONFIRMATION'>;

interface ContentProps extends Props {
  booking: PaidBooking;
  bookAgain: () => void;
}

const Content = ({ booking, bookAgain, componentId }: ContentProps) => {
  const t = useTexts();
  const language = useSelector(getLanguage);
  const texts = useExtraTexts();
  const { trip, isBuying, buy, isStarting, pay, isMissing } = useNewTrip(componentId, booking);
  const status = usePurchaseStatus(booking.pnrCode);
  const isPaid = status.kind === 'paid';
  const cashPayment = useCashPayment(booking.pnrCode);
  const isPaidInShop = useSelector(
    (state: RootState) => findCashPayment(state, booking.pnrCode) !== undefined,
  );
  usePurchaseReport(booking);
  useFreshTrips();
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
  const offered = listOffers(cart, offerCodes, trip);

  return (
    <Page
      scrolls={false}
      padded={false}
      footer={<WayOn {...{ status, isMissing, isStarting, pay, bookAgain }} />}
    >
      <FormScrollView onFollow={follow} style={styles.scroller}>
        <Hero pnrCode={booking.pnrCode} {...{ status, from, to, dates }} />
        <View style={styles.content}>
          <CardNotKept />
          {cashPayment && status.kind === 'held' && (
            <CashInstructions pnrCode={booking.pnrCode} payment={cashPayment} />
          )}
          {trip?.getAllLegs().map((leg) => (
            <BridgePassOfLeg key={leg.legCode} pnr={trip} leg={leg} bannerType="CONFIRMATION" />
          ))}
          <Carousel isWide name={t('NATIVE_BOOKING_CART_STEP_TITLE_FLIGHTS')}>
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
          <Section title={t('NATIVE_BOOKING_CART_STEP_TITLE_EXTRA')}>
            <TravelersExtras joinsBags cart={cart} />
          </Section>
          <Receipt {...{ booking, status }} isPaidInShop={isPaidInShop} />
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
  const { pnrCode } = props;
  const purchase = useSelector(({ purchases }: RootState) => purchases[pnrCode]);
  const booking = useMemo(() => purchase && readPaidBooking(purchase), [purchase]);
  const bookAgain = useWayOut(pnrCode);
  return booking ? <Content {...props} {...{ booking, bookAgain }} /> : <Page />;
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
});

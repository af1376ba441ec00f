import { useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import { transparentTopBarStyle } from '#/components/booking/useRouteHeader';
import {
  CobrandCard,
  FloatingCobrandCard,
  useCobrandSpot,
} from '#/components/content/cobrand-spot';
import { FormScrollView } from '#/components/form/engine/FormScrollView';
import { Page } from '#/components/page/Page';
import { Carousel } from '#/components/layout/pager';
import { CardNotSavedNotice } from '#/components/payment/CardNotSavedNotice';
import { useCashPayment } from '#/components/payment/CashReferences';
import { useTranslations } from '#/components/text';
import { LegBridgePass } from '#/components/trip/bridge-pass/LegBridgePass';
import { useTripPolling } from '#/components/trip/status-polling';
import { formatDateSmall } from '#/config/dates';
import { closeNavigationButton } from '#/config/tabs';
import TranslateManager from '#/config/TranslateManager';
import type { StepProps, StepPropsOf } from '#/flows/engine/FlowPassProps';
import { getLegRoute } from '#/models/booking/bridgePasses';
import { type PaidBooking, readPaidBooking } from '#/models/booking/paidBooking';
import type { RootState } from '#/store/asyncActions';
import { getBookingPurchase } from '#/store/orders/orderSelectors';
import { findCashPayment, usePurchaseStatus } from '#/store/purchases/purchaseStatus';
import { getLanguage } from '#/store/sessionSelectors';

import { SeatsSection } from '../shared/purchase/SeatsSection';
import { TravelersExtras } from '../shared/purchase/TravelersExtras';
import { useExtraTexts } from '../shared/purchase/useExtraTexts';
import { Bags } from './Bags';
import { CashInstructions } from './CashInstructions';
import { BookedLegCard } from './BookedLegCard';
import { Hero } from './Hero';
import { Holidays } from './Holidays';
import { getExtrasToOffer } from './getExtrasToOffer';
import { Offers } from './Offers';
import { Receipt } from './Receipt';
import { RouteBar } from './RouteBar';
import { Section } from './Section';
import { useBookedTripActions } from './useBookedTripActions';
import { useTrackPurchase } from './useTrackPurchase';
import { useScrollPosition } from './useScrollPosition';
import { DONE, useConfirmationExit } from './useConfirmationExit';
import { ConfirmationFooter } from './ConfirmationFooter';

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
  const t = useTranslations();
  const language = useSelector(getLanguage);
  const texts = useExtraTexts();
  const { trip, isBuying, buy, isOpeningPayment, pay, isTripMissing } = useBookedTripActions(
    componentId,
    booking,
  );
  const status = usePurchaseStatus(booking.pnrCode);
  const isPaid = status.kind === 'paid';
  const cashPayment = useCashPayment(booking.pnrCode);
  const isPaidInShop = useSelector(
    (state: RootState) => findCashPayment(state, booking.pnrCode) !== undefined,
  );
  useTrackPurchase(booking);
  useTripPolling();
  const spot = useCobrandSpot('bkn');
  const { scrollY, onScroll, isInMiddle } = useScrollPosition();

  const { cart, offerCodes } = booking;
  const choices = cart.fareChoices?.collection.toArray() ?? [];
  const { from, to } = getLegRoute(cart, 0);
  const dates = cart
    .getAllSegments()
    .map(([first]) => formatDateSmall(first?.departureDateTime ?? undefined, language))
    .join(' – ');
  const offeredTypes = getExtrasToOffer(cart, offerCodes, trip);

  return (
    <Page
      scrollable={false}
      padded={false}
      footer={
        <ConfirmationFooter {...{ status, isTripMissing, isOpeningPayment, pay, bookAgain }} />
      }
    >
      <FormScrollView onAnimatedScroll={onScroll} style={styles.scrollView}>
        <Hero pnrCode={booking.pnrCode} {...{ status, from, to, dates }}>
          {cashPayment && status.kind === 'held' && (
            <CashInstructions pnrCode={booking.pnrCode} payment={cashPayment} />
          )}
        </Hero>
        <View style={styles.content}>
          <CardNotSavedNotice />
          {trip?.getAllLegs().map((leg) => (
            <LegBridgePass key={leg.legCode} pnr={trip} leg={leg} bannerType="CONFIRMATION" />
          ))}
          <Carousel isFullBleed name={t('NATIVE_BOOKING_CART_STEP_TITLE_FLIGHTS')}>
            {choices.map((choice, index) => (
              <BookedLegCard key={index} {...{ cart, choice }} legIndex={index} />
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
            <TravelersExtras isReceipt cart={cart} />
          </Section>
          <Receipt {...{ booking, status }} isPaidInShop={isPaidInShop} />
          {isPaid && (
            <Offers
              offers={texts.filter(({ type }) => offeredTypes.includes(type))}
              onOpen={() => buy('extras')}
              isOpening={isBuying}
            />
          )}
          {isPaid && <Holidays />}
          {spot && <CobrandCard spot={spot} />}
        </View>
      </FormScrollView>
      {spot && <FloatingCobrandCard spot={spot} isShown={isInMiddle} />}
      <RouteBar {...{ scrollY, from, to, dates }} />
    </Page>
  );
};

const BookingConfirmation = (props: Props) => {
  const { pnrCode } = props;
  const purchase = useSelector((state: RootState) => getBookingPurchase(state, pnrCode));
  const booking = useMemo(() => purchase && readPaidBooking(purchase), [purchase]);
  const bookAgain = useConfirmationExit(pnrCode);
  return booking ? <Content {...props} {...{ booking, bookAgain }} /> : <Page />;
};

BookingConfirmation.navigatorStyle = transparentTopBarStyle;
BookingConfirmation.navigatorButtons = {
  get rightButtons() {
    const accessibilityLabel = TranslateManager.get('NATIVE_CHECKIN_CONFIRMATION_DONE');
    return [{ ...closeNavigationButton, id: DONE, accessibilityLabel }];
  },
};

export default BookingConfirmation;

const styles = StyleSheet.create({
  scrollView: { flex: 1 },
  content: { gap: 16, padding: 16 },
});

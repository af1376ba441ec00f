import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';

import { Notice } from '#/components/page/Notice';
import {
  getPendingOrderText,
  getRejectedOrderText,
  getUncertainOrderText,
} from '#/components/payment/orderTexts';
import { useTranslations } from '#/components/text';
import { getHoldOffer } from '#/components/trip/hold/getHoldOffer';
import { formatDateTime } from '#/config/dates';
import { MessageFormat } from '#/config/MessageFormat';
import { hasCheckinOpenedSince } from '#/models/trips/checkinTiming';
import { getOriginAndDestinationPerLegCode } from '#/models/trips/segmentCode';
import type { TripCashPayment } from '#/models/booking/paymentSummary';
import type { PurchaseStatus } from '#/models/purchases/purchaseStatus';
import { useVisibleEffect } from '#/platform/navigation';
import { openUrl } from '#/platform/open-url';
import type { SentOrder } from '#/models/purchases/order';
import type { AppDispatch, AppThunk, RootState } from '#/store/asyncActions';
import { leaveCart, resetBooking } from '#/store/booking/bookingFlowActions';
import { getBookingCartId } from '#/store/booking/bookingStatus';
import { cashPaymentAcknowledged, orderAcknowledged } from '#/store/orders/orderActions';
import { getUnacknowledgedOrders } from '#/store/orders/orderSelectors';
import { findPaidDuplicateTrip } from '#/store/purchases/findPaidDuplicateTrip';
import {
  findCashPayment,
  getOrderPurchaseStatus,
  getReceivedCashPayments,
} from '#/store/purchases/purchaseStatus';
import { getStorefrontData } from '#/store/sessionSelectors';
import { useConfig } from '#/store/storeHooks';
import { getPNRUIModelByPNRCode } from '#/store/trips/reservationSelectors';
import { useTimeAwareSelector } from '#/store/trips/useTimeAwareSelector';

interface UnpaidProps {
  code: string;
  /** The amount and the trip. Home can show another trip below the notice. */
  subject: string;
  status: PurchaseStatus;
  onClose: () => void;
}

const UnpaidNotice = ({ code, subject, status, onClose }: UnpaidProps) => {
  const t = useTranslations();
  const market = useConfig();
  const paidPnrCode = useSelector((state: RootState) => findPaidDuplicateTrip(state, code));
  if (status.kind !== 'held' || paidPnrCode) {
    const { title, text } = getHoldOffer(status, { isMember: true, paidPnrCode });
    return (
      <Notice title={t(title)} onClose={onClose}>
        {`${subject} ${t(text, { code: paidPnrCode ?? '' })}`.trim()}
      </Notice>
    );
  }
  const { until, reason } = status;
  const datetime = formatDateTime({ date: until, ...market });
  return (
    <Notice kind="warning" title={t('NATIVE_HOME_ORDER_HELD_TITLE', { code })} onClose={onClose}>
      {reason === 'cash'
        ? t('NATIVE_BOOKING_CONFIRMATION_CASH_PAID')
        : until && t('NATIVE_HOME_ORDER_HELD_TEXT', { datetime })}
    </Notice>
  );
};

/**
 * Dismisses the notice of an order. Unless the payment was refused, this also discards the booking
 * cart that the order was for. If it is unknown whether the order was charged, the selected
 * travelers are kept for another booking.
 */
const dismissOrderNotice =
  (order: SentOrder): AppThunk =>
  (dispatch, getState) => {
    const state = getState();
    if (order.state !== 'refused' && order.cartId === getBookingCartId(state)) {
      const people = state.booking.selectedPassengers;
      dispatch(order.state === 'paid' ? resetBooking() : leaveCart(people));
    }
    dispatch(orderAcknowledged(order));
  };

/**
 * Names the amount of a payment, and its trip or route. Orders from former versions of the app have
 * no price.
 */
const useOrderSubject = ({ price, pnrCode, subject }: SentOrder): string => {
  const t = useTranslations();
  const airports = useSelector(({ airport }: RootState) => airport.airportsMapModel);
  if (!price) return '';
  const { money, points, currencyCode } = price;
  const amounts = [
    money > 0 && MessageFormat.formatPrice(money, currencyCode, { alwaysShowsCents: true }),
    points > 0 && t('NATIVE_SHOPPING_CART_POINTS', { points: MessageFormat.formatPoints(points) }),
  ];
  const getRoute = () => {
    const [, firstLegCode = ''] = subject.split(',');
    const { origin, destination } = getOriginAndDestinationPerLegCode(firstLegCode);
    return [origin, destination].map((code) => airports.getAirportCityByCode(code)).join('–');
  };
  return t('NATIVE_HOME_ORDER_AMOUNT', {
    amount: amounts.filter(Boolean).join(' + '),
    trip: pnrCode || getRoute(),
  });
};

interface PaidProps {
  pnrCode: string;
  children: string;
  onClose: () => void;
}

/** Once check-in has opened, closes when the user leaves the page, to make room for the flight. */
const PaidNotice = ({ pnrCode, children, onClose }: PaidProps) => {
  const t = useTranslations();
  const hasCheckinOpened = useTimeAwareSelector((state) =>
    getPNRUIModelByPNRCode(state, pnrCode)
      ?.getAllLegs()
      .some((leg) => hasCheckinOpenedSince(leg)),
  );
  useVisibleEffect(() => (hasCheckinOpened ? onClose : undefined), [hasCheckinOpened]);
  return (
    <Notice kind="success" title={t('NATIVE_HOME_ORDER_PAID_TITLE')} onClose={onClose}>
      {children}
    </Notice>
  );
};

const OrderNotice = ({ order }: { order: SentOrder }) => {
  const t = useTranslations();
  const dispatch = useDispatch<AppDispatch>();
  const number = useSelector(getStorefrontData)?.contactNumber ?? '';
  const status = useTimeAwareSelector((state) => getOrderPurchaseStatus(state, order));
  const subject = useOrderSubject(order);
  const { pnrCode: code } = order;
  const isPaidInShop = useSelector(
    (state: RootState) => findCashPayment(state, code) !== undefined,
  );
  const close = () => dispatch(dismissOrderNotice(order));
  const isUnresolved = status.kind === 'unresolved';
  if (isUnresolved || status.kind === 'being-paid') {
    const describe = isUnresolved ? getUncertainOrderText : getPendingOrderText;
    const { title, text } = describe(order.isCash);
    return (
      <Notice
        kind="warning"
        title={t(title)}
        action={{
          label: isUnresolved
            ? t('NATIVE_MYB_MODAL_INVALID_CUPON_STATUS_CTA_APP')
            : t('NATIVE_BUTTON_CALL', { number }),
          onPress: () => openUrl(`tel:${number}`),
        }}
        onClose={isUnresolved ? close : undefined}
      >
        {`${subject} ${t(text)}${isUnresolved ? number : ''}`.trim()}
      </Notice>
    );
  }
  if (status.kind === 'paid') {
    const closeWithShopPayment = () => {
      close();
      if (order.flow === 'BOOKING') dispatch(cashPaymentAcknowledged(code));
    };
    // A held booking was ordered at the price of the fare lock, or with the fee for cash.
    const amount = order.hold && !isPaidInShop ? '' : subject;
    return (
      <PaidNotice pnrCode={code} onClose={closeWithShopPayment}>
        {amount || t('NATIVE_HOME_ORDER_PAID_TEXT', { code })}
      </PaidNotice>
    );
  }
  if (status.kind !== 'refused')
    return <UnpaidNotice {...{ code, subject, status }} onClose={close} />;
  const { title, text } = getRejectedOrderText(order.isCash);
  return (
    <Notice title={t(title)} onClose={close}>
      {`${subject} ${t(text)}`.trim()}
    </Notice>
  );
};

const CashPaymentNotice = ({ pnrCode, total, currencyCode }: TripCashPayment) => {
  const t = useTranslations();
  const dispatch = useDispatch<AppDispatch>();
  const amount = MessageFormat.formatPrice(total, currencyCode, { alwaysShowsCents: true });
  return (
    <PaidNotice pnrCode={pnrCode} onClose={() => dispatch(cashPaymentAcknowledged(pnrCode))}>
      {t('NATIVE_HOME_ORDER_AMOUNT', { amount, trip: pnrCode })}
    </PaidNotice>
  );
};

export const OrderNotices = () => {
  const orders = useSelector(getUnacknowledgedOrders);
  const cashPayments = useTimeAwareSelector(getReceivedCashPayments);
  if (orders.length + cashPayments.length === 0) return null;
  return (
    <View style={styles.notices}>
      {cashPayments.map((payment) => (
        <CashPaymentNotice key={payment.pnrCode} {...payment} />
      ))}
      {orders.map((order) => (
        <OrderNotice key={order.cartId} order={order} />
      ))}
    </View>
  );
};

const styles = StyleSheet.create({ notices: { gap: 8, paddingTop: 8 } });

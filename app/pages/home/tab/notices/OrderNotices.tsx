import { useEffect, useEffectEvent } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';

import { Notice } from '#/components/page/Notice';
import { useTexts } from '#/components/text';
import { openAddress } from '#/platform/open-address';
import { useIsSeen } from '#/platform/navigation';
import type { SentOrder } from '#/reducers/orders';
import type { AppDispatch, RootState } from '#/store/asyncActions';
import { orderTold } from '#/store/orders/orderActions';
import { canBeAsked, getUntoldOrders } from '#/store/orders/orderSelectors';
import { getStorefrontData } from '#/store/sessionSelectors';

/** What became of a payment during which the app has ended. */
const OrderNotice = ({ order }: { order: SentOrder }) => {
  const t = useTexts();
  const dispatch = useDispatch<AppDispatch>();
  const number = useSelector(getStorefrontData)?.contactNumber ?? '';
  const { state, pnrCode: code } = order;
  const close = () => dispatch(orderTold(order));
  if (state === 'open' || state === 'left') {
    return (
      <Notice
        kind="warning"
        title={t('NATIVE_HOME_ORDER_OPEN_TITLE')}
        action={{
          label: t('NATIVE_HOME_ORDER_OPEN_CTA', { number }),
          onPress: () => openAddress(`tel:${number}`),
        }}
        // By then only the airline's people can tell.
        onClose={canBeAsked(order) ? undefined : close}
      >
        {t('NATIVE_HOME_ORDER_OPEN_TEXT')}
      </Notice>
    );
  }
  const isPaid = state === 'paid';
  return (
    <Notice
      kind={isPaid ? 'good' : 'info'}
      title={t(isPaid ? 'NATIVE_HOME_ORDER_PAID_TITLE' : 'NATIVE_HOME_ORDER_REFUSED_TITLE')}
      onClose={close}
    >
      {isPaid ? t('NATIVE_HOME_ORDER_PAID_TEXT', { code }) : t('NATIVE_HOME_ORDER_REFUSED_TEXT')}
    </Notice>
  );
};

/** Whoever has not closed the confirmation of a new booking gets it back, unless they have gone on to pay for more. */
const useConfirmation = (orders: readonly SentOrder[]) => {
  const purchase = useSelector(({ booking }: RootState) => booking.purchaseOrder);
  const isSeen = useIsSeen();
  const isPaid = orders.some(
    ({ flow, state, isOvertaken }) => flow === 'BOOKING' && state === 'paid' && !isOvertaken,
  );
  const open = useEffectEvent(async () => {
    const { openConfirmation } = await import('./openConfirmation');
    if (purchase) openConfirmation(purchase);
  });
  const isWaiting = isPaid && purchase !== undefined && isSeen;
  useEffect(() => {
    if (isWaiting) void open();
  }, [isWaiting]);
};

/** Tells of the payments that were cut off, until each is settled and read. */
export const OrderNotices = () => {
  const orders = useSelector(getUntoldOrders);
  useConfirmation(orders);
  if (orders.length === 0) return null;
  return (
    <View style={styles.notices}>
      {orders.map((order) => (
        <OrderNotice key={order.cartId} order={order} />
      ))}
    </View>
  );
};

const styles = StyleSheet.create({ notices: { gap: 8, paddingHorizontal: 16, paddingBottom: 8 } });

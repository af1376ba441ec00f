import { memo, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector, useStore } from 'react-redux';

import { ButtonGeneral } from '#/components/controls/button-general/ButtonGeneral';
import { useStableCallback } from '#/components/page/useStableCallback';
import OverlayBigHeaderModalWrapper from '#/components/overlays/overlay-big-header-modal-wrapper/OverlayBigHeaderModalWrapper';
import { Text, useTranslations } from '#/components/text';
import { handleFormat } from '#/config/dates';
import { chooseAnotherDay } from '#/flows/actions/openCalendar';
import { getDeviceTime } from '#/platform/clock';
import { useIsScreenVisible, useVisibleEffect } from '#/platform/navigation';
import type { AppDispatch, RootState } from '#/store/asyncActions';
import { isSearchDateInPast } from '#/store/booking/bookingResults';
import { getBookingStatus, getCartExpiry } from '#/store/booking/bookingStatus';
import { useConfig } from '#/store/storeHooks';
import { useTimeAwareSelector } from '#/store/trips/useTimeAwareSelector';

const SECOND_MS = 1000;
const WARNING_PERIOD_MS = 10 * 60 * SECOND_MS;

type CartAge = 'fresh' | 'old' | 'expired';

const getCartAge = (end = Infinity): CartAge => {
  const remainingMs = end - getDeviceTime();
  return remainingMs <= 0 ? 'expired' : remainingMs <= WARNING_PERIOD_MS ? 'old' : 'fresh';
};

/**
 * Returns the age of the cart. It compares with the clock every second, as timers stop while the
 * device sleeps.
 */
const useCartAge = (end?: number): CartAge => {
  const [age, setAge] = useState(() => getCartAge(end));
  useEffect(() => {
    const updateAge = () => setAge(getCartAge(end));
    updateAge();
    const timer = setInterval(updateAge, SECOND_MS);
    return () => clearInterval(timer);
  }, [end]);
  return age;
};

interface Props {
  repeatSearch: () => unknown;
  /**
   * The step shows prices. If the user returns to it after they have expired, it searches again
   * without asking.
   */
  showsPrices: boolean;
  abort: () => void;
}

export const BookingExpirationHandling = memo(({ repeatSearch, showsPrices, abort }: Props) => {
  const t = useTranslations();
  const config = useConfig();
  const isSeen = useIsScreenVisible();
  const store = useStore<RootState>();
  const dispatch = useDispatch<AppDispatch>();
  const end = useSelector(getCartExpiry);
  // After a payment the user waits for its result or calls the airline, so they are not offered a
  // new search.
  const isOrdered = useSelector((state: RootState) => getBookingStatus(state) === 'ordered');
  const age = useCartAge(end);
  const isExpired = age === 'expired';
  const isDayOver = useTimeAwareSelector(isSearchDateInPast);
  const [closedNotice, setClosedNotice] = useState('');
  const currentNotice = `${age} ${end}`;

  const closeNotice = () => setClosedNotice(currentNotice);
  const searchAgain = () => {
    setClosedNotice(`expired ${end}`);
    if (isDayOver) void dispatch(chooseAnotherDay());
    else repeatSearch();
  };
  const searchAgainOnReturn = useStableCallback(() => {
    if (showsPrices && !isDayOver && getBookingStatus(store.getState()) === 'expired')
      searchAgain();
  });
  useVisibleEffect(searchAgainOnReturn);

  // This also runs for a press beside the dialog, which must not cancel the booking.
  const confirm = isExpired ? searchAgain : closeNotice;

  const expiredKey = isDayOver ? 'DAY_OVER' : 'EXPIRED_SESSION';
  const textKey = isExpired ? expiredKey : 'EXPIRATION_WARNING';
  return (
    <OverlayBigHeaderModalWrapper
      visible={isSeen && !isOrdered && age !== 'fresh' && closedNotice !== currentNotice}
      warningModal={!isExpired}
      title={t(`NATIVE_BOOKING_MODAL_${textKey}_TITLE`)}
      onPress={confirm}
      showCancel
      cancelLabel={t('NATIVE_BOOKING_MODAL_EXPIRATION_WARNING_CTA_EXIT')}
      onCancelPress={abort}
    >
      <View style={styles.body}>
        <Text tone="secondary" center>
          {t(`NATIVE_BOOKING_MODAL_${textKey}_BODY`, {
            time: handleFormat({ date: end, ...config }),
          })}
        </Text>
        <ButtonGeneral size="big" type="outline" color="QV_LIGHT_BLUE" onPress={confirm}>
          {t(`NATIVE_BOOKING_MODAL_${textKey}_CTA`)}
        </ButtonGeneral>
      </View>
    </OverlayBigHeaderModalWrapper>
  );
});

const styles = StyleSheet.create({
  body: { gap: 20, padding: 20 },
});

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
import { isSearchDateInPast } from '#/store/bookingResults';
import { getBookingStatus, getCartExpiry } from '#/store/bookingStatus';
import { useConfig } from '#/store/storeHooks';
import { useTimeAwareSelector } from '#/store/trips/useTimeAwareSelector';

const SECOND_MS = 1000;
/** So long before the end. */
const WARNING = 10 * 60 * SECOND_MS;

type CartAge = 'fresh' | 'old' | 'expired';

const getCartAge = (end = Infinity): CartAge => {
  const left = end - getDeviceTime();
  return left <= 0 ? 'expired' : left <= WARNING ? 'old' : 'fresh';
};

/** How old the cart is, by the clock: a device that slept meanwhile is told at once. */
const useCartAge = (end?: number): CartAge => {
  const [age, setAge] = useState(() => getCartAge(end));
  useEffect(() => {
    const look = () => setAge(getCartAge(end));
    look();
    const timer = setInterval(look, SECOND_MS);
    return () => clearInterval(timer);
  }, [end]);
  return age;
};

interface Props {
  /** Looks for today's prices, or leads back to who does. */
  repeatSearch: () => unknown;
  /** The step shows prices: who comes back to old ones gets new ones without a question. */
  showsPrices: boolean;
  /** Leaves the booking. */
  abort: () => void;
}

/** Tells on a booking step when its price runs out, and when it has. */
export const BookingExpirationHandling = memo(({ repeatSearch, showsPrices, abort }: Props) => {
  const t = useTranslations();
  const config = useConfig();
  const isSeen = useIsScreenVisible();
  const store = useStore<RootState>();
  const dispatch = useDispatch<AppDispatch>();
  const end = useSelector(getCartExpiry);
  // Whoever has paid waits for the answer, or calls the airline: no new price is for them.
  const isOrdered = useSelector((state: RootState) => getBookingStatus(state) === 'ordered');
  const age = useCartAge(end);
  const isExpired = age === 'expired';
  const isDayOver = useTimeAwareSelector(isSearchDateInPast);
  /** What has been answered, for the cart as it stood then. */
  const [answered, setAnswered] = useState('');
  const news = `${age} ${end}`;

  const goOn = () => setAnswered(news);
  const renew = () => {
    setAnswered(`expired ${end}`);
    if (isDayOver) void dispatch(chooseAnotherDay());
    else repeatSearch();
  };
  const renewOnReturn = useStableCallback(() => {
    if (showsPrices && !isDayOver && getBookingStatus(store.getState()) === 'expired') renew();
  });
  useVisibleEffect(renewOnReturn);

  // Nobody gives the booking up by a press that meant the page below.
  const answer = isExpired ? renew : goOn;

  const ending = isDayOver ? 'DAY_OVER' : 'EXPIRED_SESSION';
  const name = isExpired ? ending : 'EXPIRATION_WARNING';
  return (
    <OverlayBigHeaderModalWrapper
      visible={isSeen && !isOrdered && age !== 'fresh' && answered !== news}
      warningModal={!isExpired}
      title={t(`NATIVE_BOOKING_MODAL_${name}_TITLE`)}
      onPress={answer}
      showCancel
      cancelLabel={t('NATIVE_BOOKING_MODAL_EXPIRATION_WARNING_CTA_EXIT')}
      onCancelPress={abort}
    >
      <View style={styles.body}>
        <Text tone="quiet" center>
          {t(`NATIVE_BOOKING_MODAL_${name}_BODY`, {
            time: handleFormat({ date: end, ...config }),
          })}
        </Text>
        <ButtonGeneral size="big" type="outline" color="QV_LIGHT_BLUE" onPress={answer}>
          {t(`NATIVE_BOOKING_MODAL_${name}_CTA`)}
        </ButtonGeneral>
      </View>
    </OverlayBigHeaderModalWrapper>
  );
});

const styles = StyleSheet.create({
  body: { gap: 20, padding: 20 },
});

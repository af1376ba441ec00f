import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import { ButtonGeneral } from '#/components/controls/button-general';
import { OverlayBigHeaderModalWrapper } from '#/components/overlays/overlay-big-header-modal-wrapper';
import { Text, useTexts } from '#/components/text';
import { goBackInBookingFlow } from '#/flows/bookingSteps';
import { now } from '#/platform/clock';
import type { RootState } from '#/store/asyncActions';

const MINUTE = 60_000;
const WARNING_TIME = 10 * MINUTE;
/** The airline keeps a cart for this long after its last change. */
export const EXPIRED_SESSION_TIMEOUT = 20 * MINUTE;

/** The flights are looked for anew in this step. */
const RESULTS = 2;

type Age = 'fresh' | 'old' | 'expired';

const ageOf = (lastUpdate: number | null): Age => {
  const age = lastUpdate === null ? 0 : now().getTime() - lastUpdate;
  if (age >= EXPIRED_SESSION_TIMEOUT) return 'expired';
  return age >= WARNING_TIME ? 'old' : 'fresh';
};

/** How old the cart is, by the clock: a device that slept meanwhile is told at once. */
const useCartAge = (lastUpdate: number | null): Age => {
  const [age, setAge] = useState(() => ageOf(lastUpdate));
  useEffect(() => {
    const look = () => setAge(ageOf(lastUpdate));
    look();
    const timer = setInterval(look, MINUTE / 12);
    return () => clearInterval(timer);
  }, [lastUpdate]);
  return age;
};

export interface BookingExpirationHandlingProps {
  componentId: string;
  /** The step's place in the booking. */
  bookingFlowIndex: number;
  /** Leaves the booking. */
  abort: () => void;
}

/** Tells on a booking step when its price runs out, and when it has. */
export const BookingExpirationHandling = ({
  componentId,
  bookingFlowIndex,
  abort,
}: BookingExpirationHandlingProps) => {
  const t = useTexts();
  const lastUpdate = useSelector(({ booking }: RootState) => booking.shoppingCartLastUpdate);
  const flowController = useSelector(({ booking }: RootState) => booking.flowController);
  const isInFront = useSelector(
    ({ booking }: RootState) => booking.currentBookingFlowIndex === bookingFlowIndex,
  );
  const age = useCartAge(lastUpdate);
  /** The warning was read for the cart as it stood then. */
  const [readFor, setReadFor] = useState<number | null>(null);
  const isExpired = age === 'expired';

  const goOn = () => setReadFor(lastUpdate);
  const searchAnew = () =>
    goBackInBookingFlow(RESULTS, componentId, bookingFlowIndex, flowController);
  const name = isExpired ? 'EXPIRED_SESSION' : 'EXPIRATION_WARNING';
  return (
    <OverlayBigHeaderModalWrapper
      visible={isInFront && (isExpired || (age === 'old' && readFor !== lastUpdate))}
      warningModal={!isExpired}
      title={t(`NATIVE_BOOKING_MODAL_${name}_TITLE`)}
      onPress={isExpired ? abort : goOn}
      showCancel
      cancelLabel={t('NATIVE_BOOKING_MODAL_EXPIRATION_WARNING_CTA_EXIT')}
      onCancelPress={abort}
    >
      <View style={styles.body}>
        <Text tone="quiet" center>
          {t(`NATIVE_BOOKING_MODAL_${name}_BODY`)}
        </Text>
        <ButtonGeneral
          size="big"
          type="outline"
          color="QV_LIGHT_BLUE"
          onPress={isExpired ? searchAnew : goOn}
        >
          {t(`NATIVE_BOOKING_MODAL_${name}_CTA`)}
        </ButtonGeneral>
      </View>
    </OverlayBigHeaderModalWrapper>
  );
};

const styles = StyleSheet.create({
  body: { gap: 20, padding: 20 },
});

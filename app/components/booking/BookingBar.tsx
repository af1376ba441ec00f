import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';

import { ButtonGeneral } from '#/components/controls/button-general';
import { AlertNotification } from '#/components/overlays/AlertNotification';
import { OverlayBigHeaderModalWrapper } from '#/components/overlays/overlay-big-header-modal-wrapper';
import { useTexts } from '#/components/text';
import { NavigationService } from '#/config/NavigationService';
import { backNavigationButton, closeNavigationButton } from '#/config/tabs';
import { fonts, IconGlyphs } from '#/config/theme';
import { type ButtonPress, useHold, useScreenEvents, useScreenId } from '#/platform/navigation';
import type { AppDispatch, RootState } from '#/store/asyncActions';
import { shareItinerary } from '#/store/shareItinerary';

const EXIT = { ...closeNavigationButton, id: 'exit' };
const SHARE = { id: 'share', icon: { glyph: IconGlyphs.SHARE, fontFamily: fonts.NORV_ICON } };
const TO_SEARCH = { ...backNavigationButton, id: 'toSearch' };

interface Buttons {
  /** Of the first step, which leads back to the search. */
  isFirst?: boolean;
  /** There is a cart to share. */
  canShare?: boolean;
}

/** What stands in a step's bar. Steps declare it too, so that they open with it. */
export const bookingButtons = ({ isFirst = false, canShare = !isFirst }: Buttons = {}) => ({
  leftButtons: isFirst ? [TO_SEARCH] : undefined,
  rightButtons: canShare ? [SHARE, EXIT] : [EXIT],
});

interface ExitProps {
  visible: boolean;
  onCancelExit: () => void;
  onExit: () => void;
}

/** Asks before what has been chosen is given up. */
const BookingExitModal = ({ visible, onCancelExit, onExit }: ExitProps) => {
  const t = useTexts();
  return (
    <OverlayBigHeaderModalWrapper
      visible={visible}
      warningModal
      title={t('NATIVE_BOOKING_MODAL_EXIT_TITLE')}
      onPress={onCancelExit}
      showCancel
      cancelLabel={t('NATIVE_CHECK_IN_CLOSE_ALERT_CLOSE')}
      onCancelPress={onCancelExit}
    >
      <View style={styles.exit}>
        <ButtonGeneral size="big" type="outline" color="QV_LIGHT_BLUE" onPress={onExit}>
          {t('NATIVE_BOOKING_MODAL_EXIT_CTA')}
        </ButtonGeneral>
      </View>
    </OverlayBigHeaderModalWrapper>
  );
};

interface Props {
  /** The step's name in analytics. */
  screenName: string;
  /** Gives the booking up. */
  leave: () => void;
  /** Of the first step: back to the search, with nothing lost. */
  toSearch?: () => void;
}

/** The buttons in the top bar of a booking step: one shares the trip, one leaves after a question. */
export const BookingBar = ({ screenName, leave, toSearch }: Props) => {
  const t = useTexts();
  const componentId = useScreenId();
  const dispatch = useDispatch<AppDispatch>();
  const cartId = useSelector(
    ({ booking }: RootState) =>
      booking.bookingShoppingCart?.hasFlights() && booking.bookingShoppingCart.getCartId(),
  );
  const [sharing, setSharing] = useState<'running' | 'failed'>();
  const isSharing = useRef(false);
  const [isLeaving, setLeaving] = useState(false);
  useHold('begun');

  const canShare = Boolean(cartId);
  const isFirst = toSearch !== undefined;
  useEffect(() => {
    NavigationService.setButtons(componentId, bookingButtons({ isFirst, canShare }));
  }, [componentId, canShare, isFirst]);

  const share = async () => {
    if (!cartId || isSharing.current) return;
    isSharing.current = true;
    setSharing('running');
    const isShared = await dispatch(shareItinerary({ cartId, screenName }));
    isSharing.current = false;
    setSharing(isShared ? undefined : 'failed');
  };
  useScreenEvents({
    navigationButtonPressed: ({ buttonId }: ButtonPress) => {
      if (buttonId === 'share') void share();
      if (buttonId === 'exit') setLeaving(true);
      if (buttonId === 'toSearch') toSearch?.();
    },
  });

  return (
    <>
      <BookingExitModal visible={isLeaving} onCancelExit={() => setLeaving(false)} onExit={leave} />
      {sharing && (
        <AlertNotification
          key={sharing}
          title={t(
            sharing === 'failed'
              ? 'NATIVE_BOOKING_SHARE_MESSAGE_ERROR'
              : 'NATIVE_BOOKING_SHARE_MESSAGE_LOADING',
          )}
          color={sharing === 'failed' ? 'QV_ORANGE' : undefined}
          removeAfter={sharing === 'failed'}
          onPress={() => setSharing(undefined)}
        />
      )}
    </>
  );
};

const styles = StyleSheet.create({ exit: { padding: 20 } });

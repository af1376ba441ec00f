import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useDispatch, useSelector } from 'react-redux';

import { ButtonGeneral } from '#/components/controls/button-general/ButtonGeneral';
import Icon from '#/components/controls/icon/Icon';
import Touchable from '#/components/controls/touchable/Touchable';
import Card from '#/components/layout/card/Card';
import { AlertNotification } from '#/components/overlays/AlertNotification';
import OverlayBigHeaderModalWrapper from '#/components/overlays/overlay-big-header-modal-wrapper/OverlayBigHeaderModalWrapper';
import { Text, useTranslations } from '#/components/text';
import { NavigationService } from '#/config/NavigationService';
import { backNavigationButton, createGlyphIcon } from '#/config/tabs';
import { IconGlyphs } from '#/config/theme';
import {
  type ButtonPress,
  ModalWindow,
  TOP_BAR_HEIGHT,
  usePreventDismiss,
  useScreenEvents,
  useScreenId,
} from '#/platform/navigation';
import { PressArea } from '#/platform/touch';
import type { AppDispatch, RootState } from '#/store/asyncActions';
import { hasFlightForEachLeg } from '#/store/booking/bookingSelectors';
import { shareItinerary } from '#/store/trips/shareItinerary';

const EXIT = { id: 'exit', icon: createGlyphIcon(IconGlyphs.MORE_OPTIONS) };
const SHARE = { id: 'share', icon: createGlyphIcon(IconGlyphs.SHARE) };
const BACK_TO_SEARCH = { ...backNavigationButton, id: 'toSearch' };

interface NavigatorButtonOptions {
  isFirst?: boolean;
  canShare?: boolean;
}

/**
 * Returns the top bar's buttons. Each step also declares them as its `navigatorButtons`, so that
 * they are there when it opens.
 */
export const getBookingNavigatorButtons = ({
  isFirst = false,
  canShare = !isFirst,
}: NavigatorButtonOptions = {}) => ({
  leftButtons: isFirst ? [BACK_TO_SEARCH] : undefined,
  rightButtons: canShare ? [SHARE, EXIT] : [EXIT],
});

interface MenuProps {
  isOpen: boolean;
  onClose: () => void;
  onExit: () => void;
}

const BookingMenu = ({ isOpen, onClose, onExit }: MenuProps) => {
  const t = useTranslations();
  const { top } = useSafeAreaInsets();
  return (
    <ModalWindow isOpen={isOpen} label={t('NATIVE_A11Y_MORE_OPTIONS')} onBack={onClose}>
      <PressArea
        accessible={false}
        tabIndex={-1}
        aria-hidden
        onPress={onClose}
        onPressOpacity={1}
        style={styles.backdrop}
      />
      <Card padding={0} style={[styles.menu, { top: top + TOP_BAR_HEIGHT }]}>
        <Touchable onPress={onExit} style={styles.menuItem}>
          <Icon name="CROSS" size={13} lineHeight={20} color="QV_BRAND_BLUE" />
          <Text>{t('NATIVE_BOOKING_MODAL_EXPIRATION_WARNING_CTA_EXIT')}</Text>
        </Touchable>
      </Card>
    </ModalWindow>
  );
};

interface ExitProps {
  visible: boolean;
  onCancelExit: () => void;
  onExit: () => void;
}

export const BookingExitModal = ({ visible, onCancelExit, onExit }: ExitProps) => {
  const t = useTranslations();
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
  screenName: string;
  confirmExit: () => void;
  /** Only the first step has it: goes back to the search and keeps everything. */
  goBackToSearch?: () => void;
}

export const BookingBar = ({ screenName, confirmExit, goBackToSearch }: Props) => {
  const t = useTranslations();
  const componentId = useScreenId();
  const dispatch = useDispatch<AppDispatch>();
  const cartId = useSelector(
    (state: RootState) =>
      hasFlightForEachLeg(state) && state.booking.bookingShoppingCart?.getCartId(),
  );
  const [sharing, setSharing] = useState<'running' | 'failed'>();
  const isSharing = useRef(false);
  const [isMenuOpen, setIsMenuOpen] = useState(false);
  const closeMenu = () => setIsMenuOpen(false);
  usePreventDismiss('unsaved-changes');

  const canShare = Boolean(cartId);
  const isFirst = goBackToSearch !== undefined;
  useEffect(() => {
    NavigationService.setButtons(componentId, getBookingNavigatorButtons({ isFirst, canShare }));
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
      if (buttonId === 'exit') setIsMenuOpen(true);
      if (buttonId === 'toSearch') goBackToSearch?.();
    },
  });

  return (
    <>
      <BookingMenu
        isOpen={isMenuOpen}
        onClose={closeMenu}
        onExit={() => {
          closeMenu();
          confirmExit();
        }}
      />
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

const styles = StyleSheet.create({
  exit: { padding: 20 },
  backdrop: { flex: 1, backgroundColor: 'rgba(52, 52, 52, 0.5)' },
  menu: { position: 'absolute', right: 8 },
  menuItem: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 48,
    paddingHorizontal: 16,
  },
});

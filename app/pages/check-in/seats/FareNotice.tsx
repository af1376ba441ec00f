import { useEffect } from 'react';

import { OverlayWarning } from '#/components/overlays/OverlayWarning';
import { useTranslations } from '#/components/text';
import { NavigationService } from '#/config/NavigationService';

import {
  shouldSkipFareNotices,
  getFareNotice,
  isSeatSelectionCharged,
  type SeatNotice,
} from './getFareNotice';

interface Props {
  flight: Parameters<typeof getFareNotice>[0];
  dismissedNotices: readonly SeatNotice[];
  onDismissNotices: (...notices: SeatNotice[]) => void;
  onAnswer: (takesSeat: boolean) => void;
  onContinue: () => unknown;
}

export const FareNotice = ({
  flight,
  dismissedNotices,
  onDismissNotices,
  onAnswer,
  onContinue,
}: Props) => {
  const t = useTranslations();
  const shouldSkip = shouldSkipFareNotices(flight);
  useEffect(() => {
    if (shouldSkip) onDismissNotices('seats-on-sale', 'seats-sold-out');
  }, [shouldSkip, onDismissNotices]);
  const notice = getFareNotice(flight);
  if (!notice || dismissedNotices.includes(notice)) return null;

  const isBasic = flight.segment.fareFamily === 'BASIC';
  const closeNotice = (takesSeat: boolean) => {
    onDismissNotices(notice);
    // Only the notice for a Basic fare offers something: for others, accepting it is not tracked.
    if (isBasic || !takesSeat) onAnswer(takesSeat);
  };
  if (notice === 'seats-sold-out') {
    return (
      <OverlayWarning
        visible
        haveSeat
        isShowWhite
        image="SEAT_PROMPT_WITHOUT_SEAT"
        title={t('NATIVE_SEAT_MODAL_NOT_HAVE_TITLE')}
        description={t('NATIVE_SEAT_MODAL_NOT_HAVE_DES')}
        buttonRed={t('NATIVE_CHECK_IN_CLOSE_ALERT_ACCEPT')}
        actionRedButton={() => NavigationService.dismissAllModals()}
        buttonWhite={t('NATIVE_SEAT_SELECTION_WARNING_SEAT_UNAVAILABLE_FREE_CANCEL')}
        actionWhiteButton={() => {
          closeNotice(false);
          return onContinue();
        }}
      />
    );
  }
  return (
    <OverlayWarning
      visible
      haveSeat
      isShowWhite
      title={t('NATIVE_SECURE_YOUR_SEAT')}
      description={t(
        isBasic && isSeatSelectionCharged(flight)
          ? 'NATIVE_SEAT_MODAL_HAVE_WHIT_COST_DES'
          : 'NATIVE_SEAT_CLASSIC_MODAL_HAVE_WHIT_COST_DES',
      )}
      buttonRed={t('NATIVE_OVERLAY_SEATINFO_COMP_SELECT_SEAT')}
      actionRedButton={() => closeNotice(true)}
    />
  );
};

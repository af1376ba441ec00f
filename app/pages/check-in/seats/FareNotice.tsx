import { useEffect } from 'react';

import { OverlayWarning } from '#/components/overlays/OverlayWarning';
import { useTexts } from '#/components/text';
import { NavigationService } from '#/config/NavigationService';

import { endsFareNotices, getFareNotice, isChoiceCharged, type SeatNotice } from './getFareNotice';

interface Props {
  flight: Parameters<typeof getFareNotice>[0];
  told: readonly SeatNotice[];
  onTold: (...notices: SeatNotice[]) => void;
  onAnswer: (takesSeat: boolean) => void;
  onGoOn: () => unknown;
}

/** Tells the lower fares what they can expect of the map. */
export const FareNotice = ({ flight, told, onTold, onAnswer, onGoOn }: Props) => {
  const t = useTexts();
  const isOver = endsFareNotices(flight);
  useEffect(() => {
    if (isOver) onTold('choose', 'full');
  }, [isOver, onTold]);
  const notice = getFareNotice(flight);
  if (!notice || told.includes(notice)) return null;

  const isBasic = flight.segment.fareFamily === 'BASIC';
  const answer = (takesSeat: boolean) => {
    onTold(notice);
    // Only to the basic fare that is an offer.
    if (isBasic || !takesSeat) onAnswer(takesSeat);
  };
  if (notice === 'full') {
    return (
      <OverlayWarning
        visible
        haveSeat
        isShowWhite
        picture="SEAT_PROMPT_WITHOUT_SEAT"
        title={t('NATIVE_SEAT_MODAL_NOT_HAVE_TITLE')}
        description={t('NATIVE_SEAT_MODAL_NOT_HAVE_DES')}
        buttonRed={t('NATIVE_CHECK_IN_CLOSE_ALERT_ACCEPT')}
        actionRedButton={() => NavigationService.dismissAllModals()}
        buttonWhite={t('NATIVE_SEAT_SELECTION_WARNING_SEAT_UNAVAILABLE_FREE_CANCEL')}
        actionWhiteButton={() => {
          answer(false);
          return onGoOn();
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
        isBasic && isChoiceCharged(flight)
          ? 'NATIVE_SEAT_MODAL_HAVE_WHIT_COST_DES'
          : 'NATIVE_SEAT_CLASSIC_MODAL_HAVE_WHIT_COST_DES',
      )}
      buttonRed={t('NATIVE_OVERLAY_SEATINFO_COMP_SELECT_SEAT')}
      actionRedButton={() => answer(true)}
    />
  );
};

import { shallowEqual, useSelector } from 'react-redux';

import { useTranslations } from '#/components/text';
import { ScreenNames } from '#/config/ScreenNames';
import type { LostItem } from '#/models/purchases/lostItems';
import { Navigation, useScreenId } from '#/platform/navigation';
import type { RootState } from '#/store/asyncActions';
import { describeLostItems, hasLostSeat } from '#/store/cart/lostItems';

import { OverlayWarning } from './OverlayWarning';

const SEAT_STEPS: readonly string[] = [
  ScreenNames.BOOKING_SEAT_SELECTION,
  ScreenNames.MY_TRIPS_CHECK_IN_SEAT_SELECTION,
];

interface Props {
  lostItems: readonly LostItem[];
  onDismiss: () => void;
}

/** Names what the server has left out of a cart, and says why. Leads back to the seats. */
export const LostItemsWarning = ({ lostItems, onDismiss }: Props) => {
  const t = useTranslations();
  const text = useSelector((state: RootState) => describeLostItems(state, lostItems), shallowEqual);
  const screenId = useScreenId();
  const seats = Navigation.findInStack(screenId, SEAT_STEPS);
  if (!hasLostSeat({ lostItems }) || seats === screenId) {
    const button = hasLostSeat({ lostItems })
      ? t('NATIVE_SEATS_WARNING_NOT_AVAILABLE_CTA')
      : t('NATIVE_PAYMENT_UNDERSTOOD');
    return <OverlayWarning visible {...text} buttonRed={button} actionRedButton={onDismiss} />;
  }
  const chooseAgain = () => {
    onDismiss();
    if (seats) void Navigation.popTo(seats);
  };
  return (
    <OverlayWarning
      visible
      {...text}
      buttonRed={seats && t('TRANSACT_SEATMAP_CHOOSE_NEW')}
      actionRedButton={chooseAgain}
      buttonWhite={t('NATIVE_PAYMENT_SEAT_TAKEN_GO_ON')}
      actionWhiteButton={onDismiss}
    />
  );
};

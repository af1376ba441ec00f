import { shallowEqual, useSelector } from 'react-redux';

import { useTranslations } from '#/components/text';
import type { LostItem } from '#/models/purchases/lostItems';
import type { RootState } from '#/store/asyncActions';
import { describeLostItems, hasLostSeat } from '#/store/cart/lostItems';

import { OverlayWarning, type OverlayWarningProps } from './OverlayWarning';

interface Props extends Pick<
  OverlayWarningProps,
  'buttonRed' | 'actionRedButton' | 'buttonWhite' | 'actionWhiteButton'
> {
  lostItems: readonly LostItem[];
}

/** Names what the server has left out of a cart, and says why. */
export const LostItemsWarning = ({ lostItems, ...buttons }: Props) => {
  const t = useTranslations();
  const text = useSelector((state: RootState) => describeLostItems(state, lostItems), shallowEqual);
  const buttonRed = hasLostSeat({ lostItems })
    ? t('NATIVE_SEATS_WARNING_NOT_AVAILABLE_CTA')
    : t('NATIVE_PAYMENT_UNDERSTOOD');
  return <OverlayWarning visible {...text} buttonRed={buttonRed} {...buttons} />;
};

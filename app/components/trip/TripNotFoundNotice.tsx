import { useSelector } from 'react-redux';

import { Notice } from '#/components/page/Notice';
import { useTranslations } from '#/components/text';
import { NavigationService } from '#/config/NavigationService';
import { ScreenNames } from '#/config/ScreenNames';
import { formatName } from '#/models/cart/modelUtils';
import type { RootState } from '#/store/asyncActions';
import { getPNRUIModelByPNRCode } from '#/store/trips/reservationSelectors';

interface Props {
  pnrCode: string;
  onFound?: () => unknown;
}

export const useNeedsLastName = (pnrCode = ''): boolean =>
  useSelector(
    (state: RootState) => getPNRUIModelByPNRCode(state, pnrCode)?.needsLastName() ?? false,
  );

/** Asks for the last name of a trip that the airline no longer finds under the stored one. */
export const TripNotFoundNotice = ({ pnrCode, onFound }: Props) => {
  const t = useTranslations();
  const lastName = useSelector(
    (state: RootState) => getPNRUIModelByPNRCode(state, pnrCode)?.lastName,
  );
  const enterLastName = () =>
    NavigationService.showModal({
      screen: ScreenNames.ADD_PNR,
      passProps: { pnrCode, onAdded: onFound },
    });
  return (
    <Notice
      kind="warning"
      title={t('NATIVE_TRIP_NOT_FOUND_TITLE', { lastName: formatName(lastName) })}
      action={{ label: t('NATIVE_TRIP_NOT_FOUND_ACTION'), onPress: enterLastName }}
    >
      {t('NATIVE_TRIP_NOT_FOUND_TEXT')}
    </Notice>
  );
};

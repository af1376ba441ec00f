import TranslateManager from '#/config/TranslateManager';
import type { BookedLegUIModel } from '#/models/trips/BookedLegUIModel';
import { LEG_CHECKIN_STATUS } from '#/models/trips/legCheckinStatus';
import { getRerouteLink } from '#/models/trips/rerouteLink';
import { showDialog } from '#/platform/dialog';
import { openAddress } from '#/platform/open-address';

interface PartnerLeg {
  leg: BookedLegUIModel;
  pnrCode: string;
  language: string;
  storefront: string;
}

/** Tells that another airline checks the travellers in, and opens its site on request. */
export const askForPartnerCheckIn = ({ leg, ...booking }: PartnerLeg): void => {
  const isExternalOperator = leg.checkinStatus === LEG_CHECKIN_STATUS.CLOSED_NOT_OPERATED_BY_QV;
  const airline = (leg.getExternalOperatingCarrier() ?? leg.getClosedParams())?.airline ?? '';
  const { get } = TranslateManager;
  showDialog({
    title: get('NATIVE_NOT_OPERATED_BY_QV_CHECK_IN_CONFIRMATION', { airline }),
    buttons: [
      {
        text: get('NATIVE_NOT_OPERATED_BY_QV_CHECK_IN_OK'),
        onPress: () => void openAddress(getRerouteLink({ leg, ...booking, isExternalOperator })),
      },
      { text: get('NATIVE_NOT_OPERATED_BY_QV_CHECK_IN_CANCEL'), isCancel: true },
    ],
  });
};

import type { BookedLegUIModel } from '#/models/trips/BookedLegUIModel';
import { generateZIVData, getHasZIVAncillaryInCart } from '#/models/trips/bridgePasses';
import { isPaidPNR } from '#/models/trips/onHold';
import type { PNRUIModel } from '#/models/trips/PNRUIModel';

import { CrossBorderExpressBanner, ZIVBannerTypes } from './CrossBorderExpressBanner';

interface Props {
  pnr: PNRUIModel;
  leg: BookedLegUIModel;
  bannerType: 'CONFIRMATION' | 'MY_TRIPS';
}

export const LegBridgePass = ({ pnr, leg: { legCode }, ...banner }: Props) => {
  if (!isPaidPNR(pnr.reservationStatus)) return null;
  const travelers = pnr.getCartForLeg(legCode)?.getAllTravelers();
  const passes = generateZIVData(travelers, legCode);
  if (passes?.length) {
    return <CrossBorderExpressBanner {...banner} zivData={passes} pnrCode={pnr.pnrCode} />;
  }
  // The pass is paid, but its code has not arrived yet.
  return getHasZIVAncillaryInCart(travelers, legCode) ? (
    <CrossBorderExpressBanner
      bannerType={ZIVBannerTypes.CONFIRMATION_QR_ERROR}
      pnrCode={pnr.pnrCode}
    />
  ) : null;
};

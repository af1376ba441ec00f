import { SHORT_MONTH_WITH_DAY_YEAR } from '#/models/cart/dateFormats';
import type { BridgePass } from '#/models/trips/bridgePasses';
import type { PNRUIModel } from '#/models/trips/PNRUIModel';

export const getStatus = (pnr: PNRUIModel): 'BOOKING' | 'MYB' | 'CHECKIN' => {
  const { manageStatus, checkinStatus } = pnr.getAllLegs()[0] ?? {};
  if (manageStatus === 'CLOSED' && checkinStatus === 'OPEN') return 'CHECKIN';
  return manageStatus === 'OPEN' && checkinStatus !== 'OPEN' ? 'MYB' : 'BOOKING';
};

/**
 * If the leg of the pass was replaced, travelers cross northbound after the first leg and
 * southbound before the second one.
 */
const findLeg = (pnr: PNRUIModel, { legCode, isExitingTijuana }: BridgePass) => {
  const [first, second] = pnr.getAllLegs();
  return pnr.getLegByCode(legCode) ?? (isExitingTijuana ? first : (second ?? first));
};

/**
 * The wallet service expects these misspelled field names. Returns undefined if the reservation has
 * no cart.
 */
export const getDataToSend = (pnr: PNRUIModel, pass: BridgePass, language: string) => {
  const leg = findLeg(pnr, pass);
  const cartId = pnr.carts.getAllCarts()[0]?.id;
  if (!leg || !cartId) return undefined;
  return {
    pnr: pnr.pnrCode,
    cartId,
    bordingPassZIV: {
      arrival: leg.arrivalAirportCode,
      departure: leg.departureAirportCode,
      detapartiredate: leg.departureDateTime?.format(SHORT_MONTH_WITH_DAY_YEAR.mx) ?? null,
      dateToExpire:
        language === 'es' ? 'un año posterior a la compra' : 'one year after the purchase',
      passType: `N1 PM Single Trip \n${pass.isExitingTijuana ? 'Northbound' : 'Southbound'}`,
      bordingPassCodeZIV: pass.qrCode,
      language,
      passengerName: pass.paxFullName,
    },
  };
};

export const getDataToTrack = (pnr: PNRUIModel) => {
  const [leg] = pnr.getAllLegs();
  return {
    pnr: pnr.pnrCode,
    productName: 'ZIV',
    origin: leg?.departureAirportCode,
    destination: leg?.arrivalAirportCode,
    flujo: getStatus(pnr),
  };
};

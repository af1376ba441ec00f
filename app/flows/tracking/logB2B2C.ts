import { getLegRoute } from '#/analytics/legParameters';
import { logFirebaseEvent } from '#/analytics/logFirebaseEvent';
import type { BookedLegUIModel } from '#/models/trips/BookedLegUIModel';
import { isNotEmptyArray } from '#/models/trips/isNotEmptyArray';
import type { PNRUIModel } from '#/models/trips/PNRUIModel';

export const B2B2CStaticParams = {
  B2B2C_EVENT: 'B2B2C',
  B2B2C_MESSAGING: 'B2B2CMessaging',
  GENERICO_PSEATS: 'generico-pseats',
  PERSONALIZADO_PSEATS: 'personalizado-pseats',
  APP_MYB: 'APP-MYB',
} as const;

interface TicketHolder {
  ticketNumber?: string | null;
}

export const getUsersTicketNumber = (travelers: readonly TicketHolder[]): string =>
  travelers.flatMap(({ ticketNumber }) => ticketNumber ?? []).join(',');

/** Tracks seats that were bought with the benefit of a corporate contract. */
export const logB2B2C = (
  pnrUIModel: Pick<PNRUIModel, 'pnrCode' | 'clid'> | null | undefined,
  legUIModel: BookedLegUIModel | null | undefined,
  travelers?: readonly TicketHolder[] | null,
): void => {
  const clid = pnrUIModel?.clid;
  if (!clid?.applyCorporateBenefit) return;
  const { b2bCompanyName, companyNumber } = clid;
  const hasCompanyName = Boolean(b2bCompanyName) && b2bCompanyName !== 'NULL';
  const hasRoute = legUIModel?.departureAirportCode && legUIModel.arrivalAirportCode;
  void logFirebaseEvent(B2B2CStaticParams.B2B2C_EVENT, {
    eventAction: B2B2CStaticParams.B2B2C_MESSAGING,
    eventCategory: hasCompanyName
      ? B2B2CStaticParams.PERSONALIZADO_PSEATS
      : B2B2CStaticParams.GENERICO_PSEATS,
    eventLabel: B2B2CStaticParams.APP_MYB,
    departureRoute: hasRoute ? getLegRoute(legUIModel) : null,
    PNR: pnrUIModel?.pnrCode,
    ...(isNotEmptyArray(travelers) && { ticketNumber: getUsersTicketNumber(travelers) }),
    SPID: companyNumber,
    ...(isNotEmptyArray(travelers) && { totalPassengers: travelers.length }),
  });
};

import { AppConfig, URLNames } from '#/config/appConfig';
import type { TranslationKey } from '#/config/texts/translationKeys';
import TranslateManager from '#/config/TranslateManager';
import { QV, QV_CONNECT } from '#/models/cart/carriers';
import type { BookedLegUIModel } from '#/models/trips/BookedLegUIModel';
import {
  EXTERNAL_CARRIER_REROUTES,
  findGroundHandler,
} from '#/models/trips/groundHandlingReroutes';
import { LEG_CHECKIN_STATUS } from '#/models/trips/legCheckinStatus';
import { OperatingCarrierNames } from '#/models/trips/OperatingCarrierNames';
import { getRerouteLink } from '#/models/trips/rerouteLink';
import checkInHours from '#/static/seeds/checkInHours.json';

const CHECK_IN_OPERATED_BY_KEYS: Readonly<Record<string, TranslationKey | undefined>> = {
  Q7: 'TRANSACT_CHECK_IN_OPERATED_BY_BREVANTA',
  AF: 'TRANSACT_CHECK_IN_OPERATED_BY_AIRFRANCE',
  AR: 'TRANSACT_CHECK_IN_OPERATED_BY_AEROLINEAS',
  AS: 'TRANSACT_CHECK_IN_OPERATED_BY_ALASKA',
  AZ: 'TRANSACT_CHECK_IN_OPERATED_BY_ALITALIA',
  CM: 'TRANSACT_CHECK_IN_OPERATED_BY_COPA',
  DL: 'TRANSACT_CHECK_IN_OPERATED_BY_DELTA',
  G3: 'TRANSACT_CHECK_IN_OPERATED_BY_GOL',
  GA: 'TRANSACT_CHECK_IN_OPERATED_BY_GARUDA',
  KE: 'TRANSACT_CHECK_IN_OPERATED_BY_KOREAN',
  KL: 'TRANSACT_CHECK_IN_OPERATED_BY_KLM',
  O6: 'TRANSACT_CHECK_IN_OPERATED_BY_AVIANCA_BRASIL',
  OK: 'TRANSACT_CHECK_IN_OPERATED_BY_CZECH',
  SU: 'TRANSACT_CHECK_IN_OPERATED_BY_AEROFLOT',
  UX: 'TRANSACT_CHECK_IN_OPERATED_BY_AIREUROPA',
  VW: 'TRANSACT_CHECK_IN_OPERATED_BY_AEROMAR',
  WS: 'TRANSACT_CHECK_IN_OPERATED_BY_WESTJET',
  LY: 'TRANSACT_CHECK_IN_OPERATED_BY_ISRAEL_AIRLINES',
};

const AIRLINE_NAME = 'Norvane';

export interface PartnerNotice {
  text: string;
  link: string;
}

interface PartnerLinkOptions {
  storefront: string;
  language: string;
  pnrCode: string;
}

const { get } = TranslateManager;

/**
 * Returns which airline does the check-in, and its website. Standby travelers only get a notice
 * while it is too early for them.
 */
export function getPartnerNotice(
  leg: BookedLegUIModel,
  options: PartnerLinkOptions,
): PartnerNotice | undefined {
  const carrier = leg.firstFlight?.operatingCarrier ?? '';
  const { airline = '', rerouteName = '' } = findGroundHandler(leg.checkinStatus) ?? {};
  const link = getRerouteLink({ leg, ...options, isExternalOperator: true });

  if (leg.isStandByReservation()) {
    const isTooEarly = !leg.isOnStandByList() && leg.isClosedForEarlyChk();
    if (!isTooEarly) return undefined;
    const key = 'NATIVE_COMP_CARDTRIPINFO_NOT_BY_QV_CLOSED_CHECKIN';
    return { text: get(key, { airline, rerouteName, hours: checkInHours.standBy }), link };
  }
  const getText = (names: { airline: string; rerouteName: string }) =>
    get('NATIVE_COMP_CARDTRIPINFO_NOT_BY_QV', names);
  if (leg.checkinStatus !== LEG_CHECKIN_STATUS.CLOSED_NOT_OPERATED_BY_QV) {
    const handler = String(leg.checkinStatus).split('_').at(-1)!;
    const handlerLink = carrier === QV && EXTERNAL_CARRIER_REROUTES[handler]?.rerouteLink;
    return { text: getText({ airline, rerouteName }), link: handlerLink || link };
  }
  const airlineSite = AppConfig.getURL(URLNames.BASE_URL);
  if (carrier === QV) {
    const text = getText({ airline: AIRLINE_NAME, rerouteName: AIRLINE_NAME });
    return { text, link: airlineSite };
  }
  const key = CHECK_IN_OPERATED_BY_KEYS[carrier];
  const partner = EXTERNAL_CARRIER_REROUTES[carrier];
  const name = partner?.airline ?? OperatingCarrierNames[carrier] ?? carrier;
  const names = { airline: name, rerouteName: partner?.rerouteName ?? name };
  return {
    text: key ? get(key, names) : getText(names),
    link: carrier === QV_CONNECT ? airlineSite : (partner?.rerouteLink ?? link),
  };
}

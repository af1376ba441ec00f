import { getPendingOrderText } from '#/components/payment/orderTexts';
import type { TranslationKey } from '#/config/texts/translationKeys';
import type { HoldReason } from '#/models/purchases/bookedHold';
import type { PurchaseStatus } from '#/models/purchases/purchaseStatus';

type ActiveHold = Extract<PurchaseStatus, { kind: 'held' }>;

interface HoldOffer {
  title: TranslationKey;
  text: TranslationKey;
  /** Undefined if the user should neither pay nor book again for now. */
  action?: 'pay' | 'book';
}

const getFareLockOffer = ({ hoursLeft: hours, until }: ActiveHold): HoldOffer => ({
  action: 'pay',
  title:
    hours === undefined || hours > 1
      ? 'NATIVE_HOME_FL_ACTIVE_TITLE'
      : 'NATIVE_HOME_FL_ACTIVE_TITLE2',
  text:
    hours && hours > 1
      ? 'NATIVE_HOME_FL_ACTIVE_DESC1'
      : until
        ? 'NATIVE_HOME_PNR_ONHOLD_DTE_UNTIL'
        : 'NATIVE_HOME_FL_ACTIVE_DESC2',
});

/** The texts for members contain the remaining hours. Guests see them in a separate line. */
const GUEST_OFFER: HoldOffer = {
  title: 'NATIVE_HOME_PNR_OH_NLU_MYB_TITLE',
  text: 'NATIVE_HOME_PNR_OH_NLU_MYB_DESC',
  action: 'pay',
};

const getMemberOffer = (hold: ActiveHold): HoldOffer => {
  const { reason, hoursLeft: hours, until } = hold;
  if (reason === 'fare-lock') return getFareLockOffer(hold);
  return hours && hours > 1
    ? {
        title: 'NATIVE_MY_TRIPS_ON_HOLD_AVAILABLE_TITLE',
        text: 'NATIVE_HOME_PNR_ONHOLD_AVAILABLE_DESC',
        action: 'pay',
      }
    : {
        title: 'NATIVE_HOME_PNR_ONHOLD_DTE_TITLE',
        text: until ? 'NATIVE_HOME_PNR_ONHOLD_DTE_UNTIL' : 'NATIVE_HOME_PNR_ONHOLD_DTE_DESC',
        action: 'pay',
      };
};

const getExpiredTitle = (reason?: HoldReason): TranslationKey =>
  reason === 'fare-lock' ? 'NATIVE_HOME_FL_EXPIRED_TITLE' : 'NATIVE_HOME_PNR_ONHOLD_EXPIRED_TITLE';

const getExpiredText = (reason?: HoldReason): TranslationKey => {
  if (reason === 'cash') return 'NATIVE_HOME_PNR_ONHOLD_EXPIRED_CASH_DESC';
  return reason === 'fare-lock'
    ? 'NATIVE_HOME_FL_EXPIRED_DESC'
    : 'NATIVE_HOME_PNR_ONHOLD_EXPIRED_DESC';
};

/**
 * Returns the texts for an unpaid booking. `paidPnrCode` is another booking of the same flight that
 * is paid.
 * Placeholders in the texts: `{varOneText}` is the number of hours left, `{limitTime}` the time
 * when the hold ends, and `{code}` the paid booking.
 */
export const getHoldOffer = (
  status: PurchaseStatus,
  { isMember = true, paidPnrCode }: { isMember?: boolean; paidPnrCode?: string } = {},
): HoldOffer => {
  switch (status.kind) {
    case 'cancelled':
      return {
        title: 'NATIVE_HOME_PNR_ONHOLD_CANCELED_TITLE',
        text: 'NATIVE_HOME_PNR_ONHOLD_CANCELED_DESC',
        action: 'book',
      };
    case 'expired':
      if (paidPnrCode) {
        return {
          title: 'NATIVE_MY_TRIPS_ON_HOLD_AGAIN_TITLE',
          text: 'NATIVE_MY_TRIPS_ON_HOLD_AGAIN_ENDED',
        };
      }
      return {
        title: getExpiredTitle(status.reason),
        text: getExpiredText(status.reason),
        action: 'book',
      };
    case 'overdue':
      return {
        title: getExpiredTitle(status.reason),
        text: 'NATIVE_HOME_PNR_ONHOLD_ASKING_DESC',
      };
    case 'unresolved':
      return {
        title: 'NATIVE_MYB_MODAL_INVALID_CUPON_STATUS_TITLE_APP',
        text: 'NATIVE_PAYMENT_ERROR_UNKNOWN',
      };
    case 'held':
      if (paidPnrCode) {
        return {
          title: 'NATIVE_MY_TRIPS_ON_HOLD_AGAIN_TITLE',
          text: 'NATIVE_MY_TRIPS_ON_HOLD_AGAIN_TEXT',
          action: 'pay',
        };
      }
      return isMember ? getMemberOffer(status) : GUEST_OFFER;
    default:
      return getPendingOrderText();
  }
};

import { describeOpenOrder } from '#/components/payment/describeOrder';
import type { TranslationKey } from '#/config/texts/translationKeys';
import type { HoldReason } from '#/models/purchases/bookedHold';
import type { PurchaseStatus } from '#/models/purchases/purchaseStatus';

type Held = Extract<PurchaseStatus, { kind: 'held' }>;

/** What somebody can do about a booking that is not paid. */
interface HoldOffer {
  title: TranslationKey;
  text: TranslationKey;
  /** Nothing while a payment is under way, or was perhaps made. */
  action?: 'pay' | 'book';
}

const describeFareLock = ({ hoursLeft: hours, until }: Held): HoldOffer => ({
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

/** Members' words hold the hours; a guest's have a line below them for that. */
const FOR_GUEST: HoldOffer = {
  title: 'NATIVE_HOME_PNR_OH_NLU_MYB_TITLE',
  text: 'NATIVE_HOME_PNR_OH_NLU_MYB_DESC',
  action: 'pay',
};

const describeForMember = (held: Held): HoldOffer => {
  const { reason, hoursLeft: hours, until } = held;
  if (reason === 'fare-lock') return describeFareLock(held);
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

const getTitleOfEnd = (reason?: HoldReason): TranslationKey =>
  reason === 'fare-lock' ? 'NATIVE_HOME_FL_EXPIRED_TITLE' : 'NATIVE_HOME_PNR_ONHOLD_EXPIRED_TITLE';

/**
 * The words for a booking that is not paid, or whose flight is `paidAgain` in another one. Texts with `{varOneText}` take
 * the hours that are left, those with `{limitTime}` the time at which it lapses, and `{code}` is that other booking.
 */
export const describeHold = (
  status: PurchaseStatus,
  isMember = true,
  paidAgain?: string,
): HoldOffer => {
  switch (status.kind) {
    case 'cancelled':
      return {
        title: 'NATIVE_HOME_PNR_ONHOLD_CANCELED_TITLE',
        text: 'NATIVE_HOME_PNR_ONHOLD_CANCELED_DESC',
        action: 'book',
      };
    case 'lapsed':
      if (paidAgain) {
        return {
          title: 'NATIVE_MY_TRIPS_ON_HOLD_AGAIN_TITLE',
          text: 'NATIVE_MY_TRIPS_ON_HOLD_AGAIN_ENDED',
        };
      }
      return {
        title: getTitleOfEnd(status.reason),
        text:
          status.reason === 'fare-lock'
            ? 'NATIVE_HOME_FL_EXPIRED_DESC'
            : 'NATIVE_HOME_PNR_ONHOLD_EXPIRED_DESC',
        action: 'book',
      };
    case 'overdue':
      return {
        title: getTitleOfEnd(status.reason),
        text: 'NATIVE_HOME_PNR_ONHOLD_ASKING_DESC',
      };
    case 'unresolved':
      return {
        title: 'NATIVE_MYB_MODAL_INVALID_CUPON_STATUS_TITLE_APP',
        text: 'NATIVE_PAYMENT_ERROR_UNKNOWN',
      };
    case 'held':
      if (paidAgain) {
        return {
          title: 'NATIVE_MY_TRIPS_ON_HOLD_AGAIN_TITLE',
          text: 'NATIVE_MY_TRIPS_ON_HOLD_AGAIN_TEXT',
          action: 'pay',
        };
      }
      return isMember ? describeForMember(status) : FOR_GUEST;
    default:
      return describeOpenOrder();
  }
};

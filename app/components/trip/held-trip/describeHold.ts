import type { TranslationKey } from '#/config/texts/translationKeys';
import type { PurchaseStatus } from '#/models/purchases/purchaseStatus';

/** What somebody can do about a booking that is not paid. */
interface HoldOffer {
  title: TranslationKey;
  text: TranslationKey;
  /** Nothing while a payment is under way, or was perhaps made. */
  action?: 'pay' | 'book';
}

const describeFareLock = (hours?: number): HoldOffer => ({
  action: 'pay',
  title:
    hours === undefined || hours > 1
      ? 'NATIVE_HOME_FL_ACTIVE_TITLE'
      : 'NATIVE_HOME_FL_ACTIVE_TITLE2',
  text: hours && hours > 1 ? 'NATIVE_HOME_FL_ACTIVE_DESC1' : 'NATIVE_HOME_FL_ACTIVE_DESC2',
});

/**
 * The words for a booking that is not paid. Texts with `{varOneText}` take the hours that are left, those with
 * `{limitTime}` the time at which it lapses.
 */
export const describeHold = (status: PurchaseStatus, isMember = true): HoldOffer => {
  if (status.kind === 'cancelled') {
    return {
      title: 'NATIVE_HOME_PNR_ONHOLD_CANCELED_TITLE',
      text: 'NATIVE_HOME_PNR_ONHOLD_CANCELED_DESC',
      action: 'book',
    };
  }
  if (status.kind === 'lapsed') {
    return status.reason === 'fare-lock'
      ? {
          title: 'NATIVE_HOME_FL_EXPIRED_TITLE',
          text: 'NATIVE_HOME_FL_EXPIRED_DESC',
          action: 'book',
        }
      : {
          title: 'NATIVE_HOME_PNR_ONHOLD_EXPIRED_TITLE',
          text: 'NATIVE_HOME_PNR_ONHOLD_EXPIRED_DESC',
          action: 'book',
        };
  }
  if (status.kind === 'overdue') {
    return {
      title:
        status.reason === 'fare-lock'
          ? 'NATIVE_HOME_FL_EXPIRED_TITLE'
          : 'NATIVE_HOME_PNR_ONHOLD_EXPIRED_TITLE',
      text: 'NATIVE_HOME_PNR_ONHOLD_ASKING_DESC',
    };
  }
  if (status.kind === 'unresolved') {
    return {
      title: 'NATIVE_MYB_MODAL_INVALID_CUPON_STATUS_TITLE_APP',
      text: 'NATIVE_PAYMENT_ERROR_UNKNOWN',
    };
  }
  if (status.kind !== 'held') {
    return { title: 'NATIVE_HOME_ORDER_OPEN_TITLE', text: 'NATIVE_HOME_ORDER_OPEN_TEXT' };
  }
  // Members' words hold the hours; a guest's have a line below them for that.
  if (!isMember) {
    return {
      title: 'NATIVE_HOME_PNR_OH_NLU_MYB_TITLE',
      text: 'NATIVE_HOME_PNR_OH_NLU_MYB_DESC',
      action: 'pay',
    };
  }
  const { reason, hoursLeft: hours, until } = status;
  if (reason === 'fare-lock') return describeFareLock(hours);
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

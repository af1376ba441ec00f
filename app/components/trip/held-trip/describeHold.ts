import type { TranslationKey } from '#/config/texts/translationKeys';

/** What somebody can do about a booking that waits for its payment. */
interface HoldOffer {
  title: TranslationKey;
  text: TranslationKey;
  button: TranslationKey;
  action: 'pay' | 'call' | 'book';
}

interface HeldTrip {
  /** "ON_HOLD" or "ON_HOLD_FARELOCK". */
  pnrStatus: string;
  /** "OPEN" until check-in is; from then on the booking is paid by phone alone. */
  manageStatus: string;
  /** Less than an hour is 0; below it the time is over. */
  hoursLeft: number | null;
  isMember: boolean;
}

const call: HoldOffer = {
  title: 'NATIVE_HOME_PNR_ONHOLD_CHECKIN_TITLE',
  text: 'NATIVE_HOME_PNR_ONHOLD_CHECKIN_DESC',
  button: 'NATIVE_HOME_PNR_ONHOLD_CALL_CC',
  action: 'call',
};

const pay = (title: TranslationKey, text: TranslationKey): HoldOffer => ({
  title,
  text,
  button: 'NATIVE_MY_TRIPS_ON_HOLD_PAY',
  action: 'pay',
});

const describeFareLock = (hours: number | null): HoldOffer => {
  if (hours !== null && hours < 0) {
    return {
      title: 'NATIVE_HOME_FL_EXPIRED_TITLE',
      text: 'NATIVE_HOME_FL_EXPIRED_DESC',
      button: 'NATIVE_CTA_FL_BOOKING_BA',
      action: 'book',
    };
  }
  if (hours === null) return pay('NATIVE_HOME_FL_ACTIVE_TITLE', 'NATIVE_HOME_FL_ACTIVE_DESC2');
  return hours > 1
    ? pay('NATIVE_HOME_FL_ACTIVE_TITLE', 'NATIVE_HOME_FL_ACTIVE_DESC1')
    : pay('NATIVE_HOME_FL_ACTIVE_TITLE2', 'NATIVE_HOME_FL_ACTIVE_DESC2');
};

/** The card of a booking that is not paid. Texts with `{varOneText}` take the hours that are left. */
export const describeHold = ({
  pnrStatus,
  manageStatus,
  hoursLeft: hours,
  isMember,
}: HeldTrip): HoldOffer => {
  if (manageStatus !== 'OPEN') return call;
  const isOver = hours !== null && hours < 0;
  // Members' words hold the hours; a guest's have a line below them for that.
  if (!isMember && !isOver) {
    return pay('NATIVE_HOME_PNR_OH_NLU_MYB_TITLE', 'NATIVE_HOME_PNR_OH_NLU_MYB_DESC');
  }
  if (pnrStatus === 'ON_HOLD_FARELOCK') return describeFareLock(hours);
  if (isOver) {
    return {
      title: 'NATIVE_HOME_PNR_ONHOLD_EXPIRED_TITLE',
      text: 'NATIVE_HOME_PNR_ONHOLD_EXPIRED_DESC',
      button: 'NATIVE_HOME_PNR_ONHOLD_BOOK',
      action: 'book',
    };
  }
  return hours && hours > 1
    ? pay('NATIVE_MY_TRIPS_ON_HOLD_AVAILABLE_TITLE', 'NATIVE_HOME_PNR_ONHOLD_AVAILABLE_DESC')
    : pay('NATIVE_HOME_PNR_ONHOLD_DTE_TITLE', 'NATIVE_HOME_PNR_ONHOLD_DTE_DESC');
};

import type { Dayjs } from 'dayjs';

import { getNow } from './dates';
import { getDepartureMoment } from './legMoments';
import { isPaidPNR } from './onHold';
import type { PNRUIModel } from './PNRUIModel';

const HOURS_AFTER_PURCHASE = 24;
const MIN_DAYS_BEFORE_FLIGHT = 7;

/**
 * Every new ticket can be canceled for free for a day, if its first flight is not soon. Returns the
 * end of that time, or undefined if it is over. It begins with the payment, whose time is unknown
 * for cash.
 */
export const getFreeCancellationEnd = (pnr: PNRUIModel): Dayjs | undefined => {
  const { creationDate, reservationStatus, cashPayment, legs } = pnr;
  const [firstLeg] = legs.getAllLegs();
  const departure = firstLeg && getDepartureMoment(firstLeg);
  if (!creationDate || !departure || !isPaidPNR(reservationStatus) || cashPayment) return undefined;
  const end = creationDate.add(HOURS_AFTER_PURCHASE, 'hour');
  const isSoon = departure.isBefore(creationDate.add(MIN_DAYS_BEFORE_FLIGHT, 'day'));
  return isSoon || end.isBefore(getNow()) ? undefined : end;
};

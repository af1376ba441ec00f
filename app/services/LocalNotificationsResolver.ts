import TRANSLATION_KEYS from '#/config/texts/translationKeys';
import TranslateManager from '#/config/TranslateManager';
import type { BookedLegUIModel } from '#/models/trips/BookedLegUIModel';
import { getTimeToCheckin } from '#/models/trips/checkinTiming';
import type { Reservation } from '#/models/trips/Reservation';
import type { ReservationList } from '#/models/trips/ReservationList';
import { getDeviceTime } from '#/platform/clock';
import { notifications } from '#/platform/notifications';

/** Reminds the traveller on this device when the check-in of a leg opens. */
export class LocalNotificationsResolver {
  private static instance: LocalNotificationsResolver | undefined;

  static getInstance(): LocalNotificationsResolver {
    return LocalNotificationsResolver.instance ?? new LocalNotificationsResolver();
  }

  constructor() {
    if (LocalNotificationsResolver.instance) {
      throw new Error('LocalNotificationsResolver is a singleton');
    }
    LocalNotificationsResolver.instance = this;
  }

  /** The reminder's id: a text of at most ten digits, the same for the same text. */
  convertStringToSafe32BStringInteger = (text: string): string => {
    let hash = 0;
    for (let index = 0; index < text.length; index += 1) {
      hash = (Math.imul(hash, 31) + text.charCodeAt(index)) | 0;
    }
    return String(Math.abs(hash));
  };

  scheduleNotificationForLeg = ({ pnrCode }: Reservation, leg: BookedLegUIModel): void => {
    const wait = getTimeToCheckin(leg);
    if (wait <= 0) return;
    const id = this.convertStringToSafe32BStringInteger(`${pnrCode}-${leg.legCode}`);
    void notifications.schedule({
      id,
      message: TranslateManager.get(TRANSLATION_KEYS.NATIVE_CHECKIN_READY_NOTIFICATION_MESSAGE, {
        pnr: leg.getFlightCodes()[0] ?? '',
        departureAirport: leg.departureAirportCode,
        arrivalAirport: leg.arrivalAirportCode,
      }),
      date: new Date(getDeviceTime() + wait),
      userInfo: { id, type: 'local' },
    });
  };

  scheduleNotificationForPNR = (pnr: Reservation): void =>
    pnr.getAllLegs().forEach((leg) => this.scheduleNotificationForLeg(pnr, leg));

  /** Puts the reminders of all trips in place of those that are pending. Some may leave the device until these are gone. */
  updateScheduledNotificationsForPNR = async (
    getTrips: () => readonly ReservationList<Reservation>[],
  ): Promise<void> => {
    await notifications.cancelAll();
    getTrips().forEach((trip) =>
      trip.getAllPNR().forEach((pnr) => this.scheduleNotificationForPNR(pnr)),
    );
  };

  cancelScheduledNotificationForPnr = (pnr: Reservation): void =>
    pnr
      .getAllLegs()
      .forEach(({ legCode }) => this.cancelScheduledNotificationById(`${pnr.pnrCode}-${legCode}`));

  /** Takes the text of the reminder, not its id: reservation code, "-" and leg code. */
  cancelScheduledNotificationById = (text: string): void => {
    void notifications.cancel(this.convertStringToSafe32BStringInteger(text));
  };
}

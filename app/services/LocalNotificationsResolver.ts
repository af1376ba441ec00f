import TRANSLATION_KEYS from '#/config/texts/translationKeys';
import TranslateManager from '#/config/TranslateManager';
import type { BookedLegUIModel } from '#/models/trips/BookedLegUIModel';
import { getTimeToCheckin } from '#/models/trips/checkinTiming';
import type { Reservation } from '#/models/trips/Reservation';
import type { ReservationList } from '#/models/trips/ReservationList';
import { getDeviceTime } from '#/platform/clock';
import { notifications } from '#/platform/notifications';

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

  /** Returns the id of a notification: at most ten digits, always the same for the same text. */
  convertStringToSafe32BStringInteger = (text: string): string => {
    let hash = 0;
    for (let index = 0; index < text.length; index += 1) {
      hash = (Math.imul(hash, 31) + text.charCodeAt(index)) | 0;
    }
    return String(Math.abs(hash));
  };

  scheduleNotificationForLeg = ({ pnrCode }: Reservation, leg: BookedLegUIModel): void => {
    const delay = getTimeToCheckin(leg);
    if (delay <= 0) return;
    const id = this.convertStringToSafe32BStringInteger(`${pnrCode}-${leg.legCode}`);
    void notifications.schedule({
      id,
      message: TranslateManager.get(TRANSLATION_KEYS.NATIVE_CHECKIN_READY_NOTIFICATION_MESSAGE, {
        pnr: leg.getFlightCodes()[0] ?? '',
        departureAirport: leg.departureAirportCode,
        arrivalAirport: leg.arrivalAirportCode,
      }),
      date: new Date(getDeviceTime() + delay),
      userInfo: { id, type: 'local' },
    });
  };

  scheduleNotificationForPNR = (pnr: Reservation): void =>
    pnr.getAllLegs().forEach((leg) => this.scheduleNotificationForLeg(pnr, leg));

  /**
   * Replaces all scheduled notifications. `getTrips` is called after the old ones are canceled,
   * because trips may be removed meanwhile.
   */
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

  /**
   * `text` is the reservation code, "-" and the leg code, from which the notification's id is made.
   */
  cancelScheduledNotificationById = (text: string): void => {
    void notifications.cancel(this.convertStringToSafe32BStringInteger(text));
  };
}

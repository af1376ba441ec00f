import { BookedLegUIModel } from '#/models/trips/BookedLegUIModel';
import { PNRUIModel } from '#/models/trips/PNRUIModel';
import { ReservationList } from '#/models/trips/ReservationList';
import { setClock } from '#/platform/clock';
import { notifications } from '#/platform/notifications';

import { LocalNotificationsResolver } from './LocalNotificationsResolver';

// The real file may change.
jest.mock('#/static/seeds/checkInHours.json', () => ({ home: 48 }));

jest.mock('#/platform/notifications', () => ({
  notifications: { schedule: jest.fn(), cancel: jest.fn(), cancelAll: jest.fn() },
}));

const resolver = LocalNotificationsResolver.getInstance();

const createLeg = (departureDateTime: string, checkinStatus = 'CLOSED_DOMESTIC_WINDOW') => ({
  checkinStatus,
  segmentCollection: {
    legCode: departureDateTime,
    segments: [
      {
        segment: {
          departureAirport: 'MEX',
          arrivalAirport: 'GDL',
          departureDateTime,
          rawOffset: -21_600,
        },
      },
    ],
  },
});

afterEach(() => setClock());

it.each([
  ['abc', '96354'],
  ['', '0'],
  ['polygenelubricants', '2147483648'],
])('gives "%s" the id %s', (text, id) =>
  expect(resolver.convertStringToSafe32BStringInteger(text)).toBe(id),
);

it('schedules a reminder for each leg whose check-in is not open yet, and cancels those of a removed trip', () => {
  setClock('2026-12-22T12:00:20Z');
  const pnr = new PNRUIModel({
    pnrCode: 'ABCDEF',
    legs: [
      createLeg('2026-12-24T07:30:00'),
      createLeg('2026-12-24T06:00:00'),
      createLeg('2026-12-24T08:00:00', 'OPEN'),
    ],
  });
  expect(pnr.getAllLegs()[0]).toBeInstanceOf(BookedLegUIModel);

  resolver.scheduleNotificationForPNR(pnr);
  expect(notifications.schedule).toHaveBeenCalledTimes(1);
  expect(notifications.schedule).toHaveBeenCalledWith(
    expect.objectContaining({ date: new Date('2026-12-22T13:30:00Z') }),
  );

  resolver.cancelScheduledNotificationForPnr(pnr);
  expect(notifications.cancel).toHaveBeenCalledTimes(3);
  const [{ id }] = jest.mocked(notifications.schedule).mock.calls[0]!;
  expect(notifications.cancel).toHaveBeenCalledWith(id);
});

it('schedules no reminder for a trip that is removed while the old reminders are being canceled', async () => {
  setClock('2026-12-22T12:00:20Z');
  jest.mocked(notifications.schedule).mockClear();
  const pnr = new PNRUIModel({ pnrCode: 'ABCDEF', legs: [createLeg('2026-12-24T07:30:00')] });
  let trips = [new ReservationList([pnr])];
  const update = resolver.updateScheduledNotificationsForPNR(() => trips);
  trips = [];
  await update;
  expect(notifications.schedule).not.toHaveBeenCalled();
});

import { makeLeg, segmentRecord } from './fixtures';
import { withLiveStatus } from './withLiveStatus';
import { mergeReservation } from './mergeReservation';
import { PNRUIModel } from './PNRUIModel';
import type { SegmentRecord } from './SegmentUIModel';
import { SegmentStatusUIModel, type SegmentStatusRecord } from './SegmentStatusUIModel';

const createStatus = (fields: SegmentStatusRecord) =>
  new SegmentStatusUIModel({ segment: segmentRecord({ boardingTerminal: '1' }), ...fields });

test('updates the terminal, and resets the expected times once a delay is over', () => {
  const lateLeg = withLiveStatus(makeLeg({}, [{ boardingTerminal: '1' }]), [
    createStatus({
      status: 'DELAYED',
      estimatedDepartureTime: '2026-12-24T10:15:00',
      boardingTerminal: 'Terminal 2',
    }),
  ]);
  expect(lateLeg.estimatedDepartureTime).toBe('2026-12-24T10:15:00');
  expect(lateLeg.getBoardingTerminal()).toBe('2');

  const onTime = withLiveStatus(lateLeg, [createStatus({ status: 'ON_TIME' })]);
  expect(onTime.estimatedDepartureTime).toBe('2026-12-24T08:30:00');
  expect(onTime.segments[0]!.estimatedArrivalTime).toBe('2026-12-24T10:00:00');
  expect(withLiveStatus(onTime, [createStatus({ status: 'ON_TIME' })])).toBe(onTime);
});

test('keeps the expected arrival of the live status while a look-up returns the same late departure without an arrival', () => {
  const createLookedUpLeg = (estimatedDepartureTime: string) =>
    makeLeg({}, [{ estimatedDepartureTime, estimatedArrivalTime: undefined }]);
  const [late, later] = ['2026-12-24T10:15:00', '2026-12-24T11:00:00'] as const;
  const estimatedArrivalTime = '2026-12-24T11:45:00';
  const live = withLiveStatus(createLookedUpLeg(late), [
    createStatus({ status: 'DELAYED', estimatedDepartureTime: late, estimatedArrivalTime }),
  ]);
  const getExpectedArrival = (leg: typeof live) =>
    mergeReservation(
      new PNRUIModel({ pnrCode: 'TARDEE', legs: [live] }),
      new PNRUIModel({ pnrCode: 'TARDEE', legs: [leg] }),
      'checkin',
    ).getAllLegs()[0]!.segments[0]!.estimatedArrivalTime;
  expect(getExpectedArrival(createLookedUpLeg(late))).toBe(estimatedArrivalTime);
  expect(getExpectedArrival(createLookedUpLeg(later))).toBeUndefined();
});

test('takes the status of the flight that was booked if the response has several days', () => {
  const createFlight = (day: number, segment: SegmentRecord, status?: string) =>
    createStatus({
      status,
      segment: segmentRecord({ departureDateTime: `2026-12-${day}T08:30:00`, ...segment }),
    });
  const yesterday = createFlight(23, {}, 'ARRIVED');
  const estimatedDepartureTime = '2026-12-24T10:15:00';
  const today = createFlight(24, { flightStatus: 'DELAYED', estimatedDepartureTime });
  const tomorrow = createFlight(25, {}, 'ON_TIME');
  expect(withLiveStatus(makeLeg(), [yesterday, today, tomorrow])).toMatchObject({
    flightStatus: 'DELAYED',
    estimatedDepartureTime,
  });
  expect(withLiveStatus(makeLeg(), [yesterday, tomorrow]).flightStatus).toBe('ON_TIME');
});

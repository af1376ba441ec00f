import { makeLeg, segmentRecord } from './fixtures';
import { withLiveStatus } from './withLiveStatus';
import { mergeReservation } from './mergeReservation';
import { PNRUIModel } from './PNRUIModel';
import { SegmentStatusUIModel, type SegmentStatusRecord } from './SegmentStatusUIModel';

const createStatus = (news: SegmentStatusRecord) =>
  new SegmentStatusUIModel({ segment: segmentRecord({ boardingTerminal: '1' }), ...news });

test('a flight moves to another terminal, and a delay that is over leaves no time behind', () => {
  const late = withLiveStatus(makeLeg({}, [{ boardingTerminal: '1' }]), [
    createStatus({
      status: 'DELAYED',
      estimatedDepartureTime: '2026-12-24T10:15:00',
      boardingTerminal: 'Terminal 2',
    }),
  ]);
  expect(late.estimatedDepartureTime).toBe('2026-12-24T10:15:00');
  expect(late.getBoardingTerminal()).toBe('2');

  const again = withLiveStatus(late, [createStatus({ status: 'ON_TIME' })]);
  expect(again.estimatedDepartureTime).toBe('2026-12-24T08:30:00');
  expect(again.segments[0]!.estimatedArrivalTime).toBe('2026-12-24T10:00:00');
  expect(withLiveStatus(again, [createStatus({ status: 'ON_TIME' })])).toBe(again);
});

test('a look-up that tells only when a late flight leaves lets it land as late as its live status has told', () => {
  const lookUp = (estimatedDepartureTime: string) =>
    makeLeg({}, [{ estimatedDepartureTime, estimatedArrivalTime: undefined }]);
  const [late, later] = ['2026-12-24T10:15:00', '2026-12-24T11:00:00'] as const;
  const estimatedArrivalTime = '2026-12-24T11:45:00';
  const live = withLiveStatus(lookUp(late), [
    createStatus({ status: 'DELAYED', estimatedDepartureTime: late, estimatedArrivalTime }),
  ]);
  const landsAt = (leg: typeof live) =>
    mergeReservation(
      new PNRUIModel({ pnrCode: 'TARDEE', legs: [live] }),
      new PNRUIModel({ pnrCode: 'TARDEE', legs: [leg] }),
      'checkin',
    ).getAllLegs()[0]!.segments[0]!.estimatedArrivalTime;
  expect(landsAt(lookUp(late))).toBe(estimatedArrivalTime);
  expect(landsAt(lookUp(later))).toBeUndefined();
});

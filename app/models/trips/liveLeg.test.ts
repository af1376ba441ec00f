import { makeLeg, segmentRecord } from './fixtures';
import { withLiveStatus } from './liveLeg';
import { SegmentStatusUIModel, type SegmentStatusRecord } from './SegmentStatusUIModel';

const tell = (news: SegmentStatusRecord) =>
  new SegmentStatusUIModel({ segment: segmentRecord({ boardingTerminal: '1' }), ...news });

test('a flight moves to another terminal, and a delay that is over leaves no time behind', () => {
  const late = withLiveStatus(makeLeg({}, [{ boardingTerminal: '1' }]), [
    tell({
      status: 'DELAYED',
      estimatedDepartureTime: '2026-12-24T10:15:00',
      boardingTerminal: 'Terminal 2',
    }),
  ]);
  expect(late.estimatedDepartureTime).toBe('2026-12-24T10:15:00');
  expect(late.getBoardingTerminal()).toBe('2');

  const again = withLiveStatus(late, [tell({ status: 'ON_TIME' })]);
  expect(again.estimatedDepartureTime).toBe('2026-12-24T08:30:00');
  expect(again.segments[0]!.estimatedArrivalTime).toBe('2026-12-24T10:00:00');
  expect(withLiveStatus(again, [tell({ status: 'ON_TIME' })])).toBe(again);
});

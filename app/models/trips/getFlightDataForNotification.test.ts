import { segmentRecord } from './fixtures';
import getFlightDataForNotification from './getFlightDataForNotification';
import { SegmentUIModel } from './SegmentUIModel';

test('contains local times, and takes fields that the segment lacks from the outer record', () => {
  const { operatingFlightCode: _code, ...record } = segmentRecord();
  const segment = new SegmentUIModel(record);
  expect(getFlightDataForNotification({ segment, operatingFlightCode: '77' })).toEqual({
    number: '77',
    departureDate: '2026-12-24T08:30:00.000',
    departureAirport: 'MEX',
    arrivalDate: '2026-12-24T10:00:00.000',
    arrivalAirport: 'GDL',
    vcr: '',
    paxId: '',
    mergeStatus: 'MANUAL',
  });
});

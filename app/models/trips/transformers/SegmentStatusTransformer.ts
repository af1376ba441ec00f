/*
 * Reads the status of a flight segment into a plain record, beginning with status and adding the
 * rest only where there is a value. Absent gates, terminals and times therefore have no key at
 * all. A nested segment goes through SegmentTransformer.
 */
import type { BaseModel } from '#/models/base/BaseModel';

import type { OutGateRecord } from '../outGateUIModel';
import type { SegmentStatusRecord } from '../SegmentStatusUIModel';
import { SegmentTransformer } from './SegmentTransformer';

const OPTIONAL_TEXTS = [
  'arrivalGate',
  'arrivalTerminal',
  'boardingGate',
  'boardingTerminal',
  'boardingTime',
  'estimatedArrivalTime',
  'estimatedDepartureTime',
] as const;

export const SegmentStatusTransformer = {
  fromAPIModel: (record: BaseModel): SegmentStatusRecord => {
    // This key is set even if its value is undefined, unlike the texts below.
    const status: SegmentStatusRecord = { status: record.get<string>('status') };
    for (const name of OPTIONAL_TEXTS) {
      const value = record.get<string>(name);
      if (value) status[name] = value;
    }
    const outGate = record.record('outGate');
    if (outGate) status.outGate = { _data: outGate.toRavlinJson<OutGateRecord>() };
    const segment = record.record('segment');
    if (segment) status.segment = SegmentTransformer.fromAPIModel(segment);
    return status;
  },
};

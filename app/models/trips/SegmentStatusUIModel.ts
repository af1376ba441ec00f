import { toWallClock, type WallClock } from './dates';
import { createPlainModelClass } from './createPlainModelClass';
import { outGateUIModel, type OutGateRecord } from './outGateUIModel';
import { SegmentUIModel, type SegmentRecord } from './SegmentUIModel';

interface StatusFields {
  status?: string;
  arrivalGate?: string;
  arrivalTerminal?: string;
  boardingGate?: string;
  boardingTerminal?: string;
  boardingTime?: string;
}

export interface SegmentStatusRecord extends StatusFields {
  estimatedArrivalTime?: string;
  estimatedDepartureTime?: string;
  segment?: SegmentRecord;
  outGate?: { _data?: OutGateRecord };
}

interface StatusModelFields extends StatusFields {
  estimatedArrivalTime?: WallClock;
  estimatedDepartureTime?: WallClock;
  segment: SegmentUIModel;
  /** When the aircraft left its gate. Null before that. */
  outGate: outGateUIModel | null;
}

export class SegmentStatusUIModel extends createPlainModelClass<StatusModelFields>() {
  constructor({
    estimatedArrivalTime,
    estimatedDepartureTime,
    segment,
    outGate,
    ...fields
  }: SegmentStatusRecord) {
    super({
      ...fields,
      ...(estimatedArrivalTime && { estimatedArrivalTime: toWallClock(estimatedArrivalTime) }),
      ...(estimatedDepartureTime && {
        estimatedDepartureTime: toWallClock(estimatedDepartureTime),
      }),
      segment: new SegmentUIModel(segment),
      outGate: outGate?._data ? new outGateUIModel(outGate._data) : null,
    });
  }
}

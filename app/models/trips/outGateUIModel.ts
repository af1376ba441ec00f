import { toWallClock, type WallClock } from './dates';

export interface OutGateRecord {
  accuracy?: string;
  sourceType?: string;
  dateTimeLocal?: string;
  dateTimeUtc?: string;
}

export class outGateUIModel {
  readonly accuracy?: string;
  readonly sourceType?: string;
  readonly dateTimeLocal?: WallClock;
  readonly dateTimeUtc?: WallClock;

  constructor({ accuracy, sourceType, dateTimeLocal, dateTimeUtc }: OutGateRecord) {
    this.accuracy = accuracy;
    this.sourceType = sourceType;
    this.dateTimeLocal = toWallClock(dateTimeLocal);
    this.dateTimeUtc = toWallClock(dateTimeUtc);
  }
}

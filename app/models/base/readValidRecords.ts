import { recordNonFatalError } from '#/config/recordNonFatalError';

import type { BaseModel } from './BaseModel';

/** Reads each of these records. One that cannot be read is reported, and costs nothing but itself. */
export const readValidRecords = <Item>(
  records: readonly BaseModel[] = [],
  read: (record: BaseModel) => Item,
): Item[] =>
  records.flatMap((record) => {
    try {
      return [read(record)];
    } catch (error) {
      recordNonFatalError('An entry of an answer cannot be read', error);
      return [];
    }
  });

import { recordNonFatalError } from '#/config/recordNonFatalError';

import type { BaseModel } from './BaseModel';

export const readValidRecords = <Item>(
  records: readonly BaseModel[] = [],
  read: (record: BaseModel) => Item,
): Item[] =>
  records.flatMap((record) => {
    try {
      return [read(record)];
    } catch (error) {
      recordNonFatalError('An entry of a response cannot be parsed', error);
      return [];
    }
  });

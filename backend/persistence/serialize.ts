import { isRecord } from '../jsonRecords';

const MAP = '$map';
const SET = '$set';

/** Requests that contain these keys are rejected. */
export const RESERVED_KEYS: readonly string[] = [MAP, SET];

/** Like `JSON.stringify`, but also supports maps and sets. */
export const serialize = (value: unknown): string =>
  JSON.stringify(value, (_name, part: unknown) => {
    if (part instanceof Map) return { [MAP]: [...part] };
    return part instanceof Set ? { [SET]: [...part] } : part;
  });

export const deserialize = (text: string): unknown =>
  JSON.parse(text, (_name, part: unknown) => {
    if (isRecord(part) && Array.isArray(part[MAP]))
      return new Map(part[MAP] as [unknown, unknown][]);
    return isRecord(part) && Array.isArray(part[SET]) ? new Set(part[SET]) : part;
  });

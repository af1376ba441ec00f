import { type ActionWith, createReducer } from './createReducer';

/** The airline is asked for something, or, without a time, has not answered. */
const ASKED = 'ASKED';

interface RequestTimes {
  /** What for, each under a name of its own. */
  names: readonly string[];
  /** In milliseconds. */
  time?: number;
}

export const setRequestTimes = (asked: RequestTimes) => ({ type: ASKED, ...asked }) as const;

/** When the airline was last asked for what nobody requests by a press. So it isn't with every look. */
export default createReducer<Readonly<Record<string, number | undefined>>>()(
  {},
  {
    [ASKED]: (asked, { names, time }: ActionWith<RequestTimes>) => ({
      ...asked,
      ...Object.fromEntries(names.map((name) => [name, time])),
    }),
  },
);

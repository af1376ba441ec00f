import { type ActionWith, createReducer } from './createReducer';

const SET_REQUEST_TIMES = 'ASKED';

interface RequestTimes {
  keys: readonly string[];
  /** In milliseconds. Leave it out after a failure, so that the request may be repeated at once. */
  time?: number;
}

export const setRequestTimes = (request: RequestTimes) =>
  ({ type: SET_REQUEST_TIMES, ...request }) as const;

/**
 * When automatic requests were last sent, by key, so that they are not repeated each time a screen
 * appears.
 */
export default createReducer<Readonly<Record<string, number | undefined>>>()(
  {},
  {
    [SET_REQUEST_TIMES]: (times, { keys, time }: ActionWith<RequestTimes>) => ({
      ...times,
      ...Object.fromEntries(keys.map((name) => [name, time])),
    }),
  },
);

/**
 * One entry of a shared list that the recorders of all services append to, oldest first, and that
 * readers can filter by service.
 */
export interface RecordedCall {
  service: string;
  operation: string;
  arguments: readonly unknown[];
}

const MAX_CALLS = 300;
let calls: readonly RecordedCall[] = [];

export const recordedCalls = (service?: string): readonly RecordedCall[] =>
  service ? calls.filter((call) => call.service === service) : calls;

export const clearRecordedCalls = (): void => {
  calls = [];
};

export const createRecorder =
  (service: string) =>
  (operation: string, ...args: readonly unknown[]): void => {
    // `slice(-299)` keeps the newest 299 calls, so the list stops at 300. Building a new array
    // leaves lists already returned unchanged.
    calls = [...calls.slice(1 - MAX_CALLS), { service, operation, arguments: args }];
  };

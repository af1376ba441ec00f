/*
 * Drives the resend loop with a fake clock and a fake connection state, so that minutes of waiting
 * pass at once. The tests script what `send` rejects or resolves with, let time run on where the
 * loop has to wait, and check how the promise settles. The connection state is shared by the tests
 * and goes back to online before each one.
 */
import { sendUntilAnswered } from './sendUntilAnswered';

/**
 * The `mock` prefix is required: Jest moves `jest.mock` above the other code and lets its factory
 * refer only to outside variables named this way.
 */
const mockNetwork = { isOnline: true, listeners: new Set<(connected: boolean) => void>() };

jest.mock('#/platform/network', () => ({
  isConnected: () => mockNetwork.isOnline,
  onConnectionChange: (listener: (connected: boolean) => void) => {
    mockNetwork.listeners.add(listener);
    return () => mockNetwork.listeners.delete(listener);
  },
}));

const setOnline = (connected: boolean) => {
  mockNetwork.isOnline = connected;
  // Goes through a copy, so a listener that unsubscribes or adds another while it is called does
  // not change who is told.
  [...mockNetwork.listeners].forEach((listener) => listener(connected));
};

beforeEach(() => {
  jest.useFakeTimers();
  setOnline(true);
});
afterEach(() => jest.useRealTimers());

test('after a lost connection the same order asks what became of it', async () => {
  const send = jest
    .fn()
    .mockRejectedValueOnce({ msg: 'Failed to fetch' })
    .mockResolvedValue('paid');
  setOnline(false);
  const answer = sendUntilAnswered(send);
  // Offline, the loop waits for a connection for the rest of its five minutes instead of 2500 ms,
  // so a whole minute brings no second try.
  await jest.advanceTimersByTimeAsync(60_000);
  expect(send).toHaveBeenCalledTimes(1);
  setOnline(true);
  await expect(answer).resolves.toBe('paid');
  expect(mockNetwork.listeners.size).toBe(0);
});

test.each([
  ['a declined card', { code: '22111310', responseStatus: 402 }],
  ['a request that the airline cannot read', { responseStatus: 400 }],
  ['a token that was refused before anything was sent', { authError: true }],
  ['a session that nobody can renew', { isTold: true }],
])('%s is an answer: nothing is sent again', async (_case, failure) => {
  const send = jest.fn().mockRejectedValue(failure);
  // No time is advanced here: if the loop took one of these for silence, it would pause on the
  // fake clock and the test would never finish.
  await expect(sendUntilAnswered(send)).rejects.toBe(failure);
  expect(send).toHaveBeenCalledTimes(1);
});

test('neither a server that has failed nor a gateway that turns a repeated order away refuses the first one', async () => {
  // The order of the failures matters. The 500 has a code but advises RETRY, the 502 has no code,
  // and the 429 would be an answer if it came first. Three pauses of 2500 ms take 7500 of the
  // 10,000 ms below.
  const send = jest
    .fn()
    .mockRejectedValueOnce({ responseStatus: 500, code: '22111399', actionable: 'RETRY' })
    .mockRejectedValueOnce({ responseStatus: 502 })
    .mockRejectedValueOnce({ responseStatus: 429 })
    .mockResolvedValue('paid');
  const answer = sendUntilAnswered(send);
  await jest.advanceTimersByTimeAsync(10_000);
  await expect(answer).resolves.toBe('paid');
});

test('a payment that nobody can tell of is never called refused', async () => {
  const send = jest.fn().mockRejectedValue({ responseStatus: 502 });
  // The rejection is caught before the clock moves, as it happens while time is being advanced and
  // would otherwise be unhandled.
  const end = sendUntilAnswered(send).catch((failure: unknown) => failure);
  await jest.advanceTimersByTimeAsync(10 * 60_000);
  expect(await end).toMatchObject({ code: '22111322' });
  expect(send.mock.calls.length).toBeGreaterThan(5);
});

test('whoever has signed out before the order was sent again hears that it was perhaps charged', async () => {
  // The 401 has a code, which would normally count as an answer. The lockout check comes earlier
  // in the loop, and the first try is still open by then.
  const send = jest
    .fn()
    .mockRejectedValueOnce({ msg: 'Failed to fetch' })
    .mockRejectedValue({ code: '27531301', responseStatus: 401, actionable: 'FIX' });
  const end = sendUntilAnswered(send).catch((failure: unknown) => failure);
  await jest.advanceTimersByTimeAsync(10_000);
  expect(await end).toMatchObject({ code: '22111322' });
  expect(send).toHaveBeenCalledTimes(2);
});

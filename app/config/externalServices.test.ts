import { clearRecordedCalls, externalServices, recordedCalls } from '#/platform/external-services';

import { CyberSourceSDK } from './CyberSourceSDK';
import { isBookingFlow, isCheckinFlow, isManageBooking } from './flowTypes';
import { Medallia } from './Medallia';

beforeEach(() => {
  clearRecordedCalls();
  jest.useFakeTimers();
});
afterEach(() => jest.useRealTimers());

test.each([
  ['SKYTEAM_CHECKIN', 'checkin'],
  ['WAITING_LIST', 'checkin'],
  ['MYB_PAYMENT_ON_HOLD', 'manage'],
  ['MANAGE_BOOKING_EXTRAS', ''],
  ['BOOKING', 'booking'],
  [undefined, ''],
])('recognizes the kind of the flow %s', (name, kind) => {
  const flow = name ? { name } : undefined;
  expect([isCheckinFlow(flow), isManageBooking(flow), isBookingFlow(flow)]).toEqual([
    kind === 'checkin',
    kind === 'manage',
    kind === 'booking',
  ]);
});

test('reports a purchase to the survey service after a delay, without the flow object', async () => {
  Medallia.showFlowFormAfterTimeout({ flowObject: { name: 'CHECKIN_BAGGAGE' }, pnr: 'K7TQ2M' });
  await jest.advanceTimersByTimeAsync(5999);
  expect(recordedCalls()).toEqual([]);
  await jest.advanceTimersByTimeAsync(1);
  expect(recordedCalls()).toEqual([
    expect.objectContaining({
      arguments: [
        expect.objectContaining({ pnr: 'K7TQ2M', formType: 'checkin', triggerBooking: false }),
      ],
    }),
  ]);
  expect(JSON.stringify(recordedCalls())).not.toContain('flowObject');
});

test('returns the status of a device profile by name', async () => {
  const profile = jest.spyOn(externalServices.fingerprinting, 'profileRequest');
  profile.mockResolvedValueOnce({ sessionId: 'a', status: 5 });
  await expect(CyberSourceSDK.profileRequest('m a')).resolves.toEqual({
    sessionId: 'a',
    status: { name: 'hostverificationerror', value: 5 },
  });
  profile.mockResolvedValueOnce({ sessionId: 'a', status: 25 });
  await expect(CyberSourceSDK.profileRequest('m a')).resolves.toEqual({
    sessionId: 'a',
    status: undefined,
  });
});

import type { FlowName } from '../FlowNames';
import { getFlowPageName, getFlowType, type StepName } from './flowTracking';

test.each<[base: StepName, flow: FlowName, isPaid: boolean, name: string]>([
  ['passengers', 'CHECKIN_EXTRAS_FROM_BOOKING', false, 'passengers-cki'],
  ['boardingpass', 'CHECKIN', true, 'boardingpass-wpay-cki'],
  ['upagrade-modal', 'MANAGE_BOOKING', true, 'upagrade-modal-info-admin-wpay-myb'],
  ['extras', 'MANAGE_EXTRAS_FROM_BOOKING', false, 'extras-seats-myb'],
  ['baggage', 'MANAGE_BAGGAGE_FROM_BOOKING', false, 'baggage-bags-myb'],
  ['passengers', 'SKYTEAM_CHECKIN', false, 'passengers'],
  ['review-and-pay', 'UPGRADE', true, 'review-and-pay'],
])('the step "%s" in %s, paid: %s, has the analytics name "%s"', (base, name, isPaid, expected) => {
  expect(getFlowPageName(base, { name }, isPaid)).toBe(expected);
});

test('without a flow, the analytics name is that of the step', () => {
  expect(getFlowPageName('boardingpass-share', undefined, true)).toBe('boardingpass-share');
  expect(getFlowType()).toBeUndefined();
});

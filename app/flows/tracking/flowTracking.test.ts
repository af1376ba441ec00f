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
])('"%s" in %s, paid: %s, is "%s" for analytics', (base, name, isPaid, expected) => {
  expect(getFlowPageName(base, { name }, isPaid)).toBe(expected);
});

test('without a flow there is only the base name', () => {
  expect(getFlowPageName('boardingpass-share', undefined, true)).toBe('boardingpass-share');
  expect(getFlowType()).toBeUndefined();
});

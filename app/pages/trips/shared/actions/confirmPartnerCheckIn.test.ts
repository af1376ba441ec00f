import { makeLegIn } from '#/models/trips/fixtures';
import { showDialog } from '#/platform/dialog';
import { openUrl } from '#/platform/open-url';
import { makeState } from '#/reducers/stateFixtures';

import { confirmPartnerCheckIn } from './confirmPartnerCheckIn';

jest.mock('#/platform/dialog', () => ({ showDialog: jest.fn() }));
jest.mock('#/platform/open-url', () => ({ openUrl: jest.fn() }));

it('opens the partner’s site only when the user confirms, and tracks the question and each answer', () => {
  const dispatch = jest.fn();
  const leg = makeLegIn(20, { checkinStatus: 'CLOSED_GROUND_HANDLING_BY_KL' });
  confirmPartnerCheckIn(leg, 'ABIERT')(dispatch, makeState);
  const { message, buttons } = jest.mocked(showDialog).mock.calls[0]![0];
  const [open, cancel] = buttons;
  cancel!.onPress?.();
  expect(openUrl).not.toHaveBeenCalled();
  open!.onPress?.();
  expect(openUrl).toHaveBeenCalledWith(expect.stringContaining('ABIERT'));
  expect(dispatch.mock.calls.flat()).toEqual(
    ['MODAL_IMPRESSION', 'MODAL_TOUCH_BUTTON', 'MODAL_TOUCH_BUTTON'].map((type) => ({
      type,
      payload: message,
    })),
  );
});

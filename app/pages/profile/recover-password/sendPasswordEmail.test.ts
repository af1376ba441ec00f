import { NavigationService } from '#/config/NavigationService';
import { showMessage } from '#/config/showMessage';
import type { RootState } from '#/store/asyncActions';

import { sendPasswordEmail } from './sendPasswordEmail';

jest.mock('#/config/showMessage', () => ({ showMessage: jest.fn() }));

const state = { storefront: { storefront: 'mx' } } as RootState;

test('shows the reason and keeps the form open if a successful response contains an error', async () => {
  const close = jest.spyOn(NavigationService, 'dismissModal').mockResolvedValue();
  const send = (response: object) =>
    sendPasswordEmail('100200300', 'form')(jest.fn().mockResolvedValue(response), () => state);
  await send({ isSuccess: true, errorDescription: 'This account is blocked.' });
  expect(showMessage).toHaveBeenLastCalledWith(expect.anything(), 'This account is blocked.');
  expect(close).not.toHaveBeenCalled();
  await send({ isSuccess: true, maskedEmail: 'a***@example.com', errorDescription: '' });
  expect(close).toHaveBeenCalledTimes(1);
});

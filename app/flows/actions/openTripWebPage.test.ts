import { NavigationService } from '#/config/NavigationService';
import type { AppDispatch } from '#/store/asyncActions';
import { refreshTripAfterPurchase } from '#/store/trips/refreshTripAfterPurchase';

import { openTripWebPage } from './openTripWebPage';

jest.mock('#/config/NavigationService', () => ({ NavigationService: { showModal: jest.fn() } }));
jest.mock('#/store/trips/refreshTripAfterPurchase', () => ({
  refreshTripAfterPurchase: jest.fn(),
}));

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

it('a trip is loaded again when its page on the website closes, until that succeeds', async () => {
  const onRefreshed = jest.fn();
  const page = { pnrCode: 'ABC123', uri: 'https://norvane.example/', title: '', onRefreshed };
  const dispatch = jest.fn().mockResolvedValueOnce(false).mockResolvedValue(true);
  void openTripWebPage(page)(dispatch as unknown as AppDispatch, jest.fn());
  expect(refreshTripAfterPurchase).not.toHaveBeenCalled();
  const [{ passProps }] = jest.mocked(NavigationService.showModal).mock.calls[0]!;
  (passProps as { onClose: () => void }).onClose();
  expect(refreshTripAfterPurchase).toHaveBeenCalledWith('ABC123');
  await jest.advanceTimersByTimeAsync(1000);
  expect(onRefreshed).not.toHaveBeenCalled();
  await jest.advanceTimersByTimeAsync(20_000);
  expect(refreshTripAfterPurchase).toHaveBeenCalledTimes(2);
  expect(onRefreshed).toHaveBeenCalledTimes(1);
});

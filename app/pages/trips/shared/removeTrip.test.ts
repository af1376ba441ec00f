import { NavigationService } from '#/config/NavigationService';
import { showNoInternetMessage } from '#/config/showNoInternetMessage';
import type { PNRUIModel } from '#/models/trips/PNRUIModel';
import type { RootState } from '#/store/asyncActions';

import { askToRemovePreviousTrip } from './removeTrip';

jest.mock('#/platform/network', () => ({
  isConnected: () => false,
  onConnectionChange: jest.fn(),
}));
jest.mock('#/config/showNoInternetMessage');

test("without a connection a trip that is over leaves the phone, but not a member's list", async () => {
  const ask = jest.spyOn(NavigationService, 'showModal').mockResolvedValue('');
  const profile = { profileData: { userProfile: {} }, myTrips: [{ pnrCode: 'LISTED' }] };
  const state = { profile } as unknown as RootState;
  const remove = (pnrCode: string, isListed = false) =>
    askToRemovePreviousTrip({ pnrCode, isOnMemberList: isListed } as PNRUIModel)(
      jest.fn(),
      () => state,
    );

  await remove('LISTED');
  expect(showNoInternetMessage).toHaveBeenCalledTimes(1);
  expect(ask).not.toHaveBeenCalled();
  await remove('OTHERS');
  expect(ask).toHaveBeenCalledTimes(1);
  // Right after a start the list is not here yet.
  await remove('LATELY', true);
  expect(showNoInternetMessage).toHaveBeenCalledTimes(2);
});

import { NavigationService } from '#/config/NavigationService';
import type { AppDispatch } from '#/store/asyncActions';
import { readChangedTrip } from '#/store/trips/readChangedTrip';

import { openTripPage } from './openTripPage';

jest.mock('#/config/NavigationService', () => ({ NavigationService: { showModal: jest.fn() } }));
jest.mock('#/store/trips/readChangedTrip', () => ({ readChangedTrip: jest.fn() }));

it('a trip is read anew when its page on the web site closes', () => {
  const page = { pnrCode: 'ABC123', uri: 'https://norvane.example/', title: '' };
  void openTripPage(page)(jest.fn() as unknown as AppDispatch, jest.fn());
  expect(readChangedTrip).not.toHaveBeenCalled();
  const [{ passProps }] = jest.mocked(NavigationService.showModal).mock.calls[0]!;
  (passProps as { onClose: () => void }).onClose();
  expect(readChangedTrip).toHaveBeenCalledWith('ABC123');
});

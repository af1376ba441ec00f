import { act, renderHook } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';

import type { BookingStepControl } from '#/components/step';
import { NavigationService } from '#/config/NavigationService';
import { setEnableInsuranceAncillarySelect } from '#/store/booking/bookingFlowActions';

import { setUpBookingTests } from '../bookingTestUtils';
import { setInsurance } from './insurance';

const { open, save, getStore } = setUpBookingTests();

test('the group insurance is offered on each way to the payment if a traveler has none, and not if all have one from their kit', async () => {
  const { setStorefrontAndLanguage } = await import('#/store/content/languageActions');
  await getStore().dispatch(
    setStorefrontAndLanguage({ storefront: 'us', language: 'en', isChoice: true }),
  );
  const { useInsuranceStep } = await import('./useInsuranceStep');
  const { cart, offers } = await open({ passengers: { ADULT: 2, CHILD: 0, INFANT: 0 } });
  const push = jest.spyOn(NavigationService, 'push').mockImplementation();
  const next = jest.fn();
  const step = { next, props: {} } as unknown as BookingStepControl;
  const wrapper = ({ children }: { children: ReactNode }) => (
    <Provider store={getStore()}>{children}</Provider>
  );
  const continueWith = (currentCart: typeof cart) => {
    const { result } = renderHook(() => useInsuranceStep(step, currentCart), { wrapper });
    act(() => void result.current.continueToPayment());
    return [push.mock.calls.length, next.mock.calls.length];
  };
  const kit = (offers.getAncillaryByType('KEN') ?? offers.getAncillaryByType('KEI'))!.ancillary!;
  const parts = cart.getTravelerInfoByIndex(0)!.getAncillaryOptions(kit)!;
  const products = parts.map(({ ancillary }) => ancillary);
  const addKit = (...travelerIndexes: number[]) =>
    save(
      cart.setOptionTravelerAncillaryToMultipleTravelers(
        kit,
        Object.fromEntries(travelerIndexes.map((index) => [index, products])),
        {},
      ),
    );

  expect(continueWith(cart)).toEqual([1, 0]);
  const { cart: mixed } = await addKit(0);
  expect(continueWith(mixed)).toEqual([2, 0]);
  getStore().dispatch(setEnableInsuranceAncillarySelect(true));
  expect(continueWith(mixed)).toEqual([3, 0]);
  const groupInsurance = offers.getAncillaryByType('SVI')!.ancillary!;
  const travelers = setInsurance(mixed, groupInsurance, true).getTravelersCollection()!;
  expect(travelers.map((traveler) => traveler.hasAncillary(groupInsurance))).toEqual([false, true]);
  const { cart: insured } = await addKit(0, 1);
  expect(continueWith(insured)).toEqual([3, 1]);
});

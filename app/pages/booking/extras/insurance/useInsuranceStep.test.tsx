import { act, renderHook } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';

import type { BookingStepControl } from '#/components/step';
import { NavigationService } from '#/config/NavigationService';

import { setUpBookingTests } from '../bookingTestUtils';
import { setInsurance } from './insurance';

jest.mock('#/platform/secrets', () => jest.requireActual('#/services/secretsTestUtils'));

const { open, save, getStore } = setUpBookingTests();

test('the insurance for a whole party is offered to who has none, and not to who has one with their kit', async () => {
  const { setStorefrontAndLanguage } = await import('#/store/languageActions');
  await getStore().dispatch(setStorefrontAndLanguage('us', 'en', true));
  const { useInsuranceStep } = await import('./useInsuranceStep');
  const { cart, offers } = await open({ passengers: { ADULT: 2, CHILD: 0, INFANT: 0 } });
  const push = jest.spyOn(NavigationService, 'push').mockImplementation();
  const next = jest.fn();
  const step = { next, props: {} } as unknown as BookingStepControl;
  const wrapper = ({ children }: { children: ReactNode }) => (
    <Provider store={getStore()}>{children}</Provider>
  );
  const goOnWith = (held: typeof cart) => {
    const { result } = renderHook(() => useInsuranceStep(step, held), { wrapper });
    act(() => void result.current.continueToPayment());
    return [push.mock.calls.length, next.mock.calls.length];
  };
  const kit = (offers.getAncillaryByType('KEN') ?? offers.getAncillaryByType('KEI'))!.ancillary!;
  const parts = cart.getTravelerInfoByIndex(0)!.getAncillaryOptions(kit)!;
  const products = parts.map(({ ancillary }) => ancillary);
  const giveKit = (...people: number[]) =>
    save(
      cart.setOptionTravelerAncillaryToMultipleTravelers(
        kit,
        Object.fromEntries(people.map((who) => [who, products])),
        {},
      ),
    );

  expect(goOnWith(cart)).toEqual([1, 0]);
  const { cart: mixed } = await giveKit(0);
  expect(goOnWith(mixed)).toEqual([2, 0]);
  const party = offers.getAncillaryByType('SVI')!.ancillary!;
  const holders = setInsurance(mixed, party, true).getTravelersCollection()!;
  expect(holders.map((traveler) => traveler.hasAncillary(party))).toEqual([false, true]);
  const { cart: insured } = await giveKit(0, 1);
  expect(goOnWith(insured)).toEqual([2, 1]);
});

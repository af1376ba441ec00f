import { act, renderHook } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';

import type { BookingStepControl } from '#/components/step';

import { bookingForTest } from '../bookingForTest';

jest.mock('#/platform/secrets', () => jest.requireActual('#/services/secretsForTest'));

const { open, getStore } = bookingForTest();

test.each([
  ['is asked about insurance before paying', '1990-01-01', 0],
  ['goes on to the payment when too old for any', '1944-01-01', 1],
])('whoever travels alone %s', async (_what, dateOfBirth, timesGoneOn) => {
  const { useInsuranceStep } = await import('./useInsuranceStep');
  const { cart } = await open({ passengers: { ADULT: 1, CHILD: 0, INFANT: 0 } });
  const person = { firstName: 'Carmen', lastName: 'Ruiz', dateOfBirth };
  const next = jest.fn();
  const step = { next, props: {} } as unknown as BookingStepControl;
  const wrapper = ({ children }: { children: ReactNode }) => (
    <Provider store={getStore()}>{children}</Provider>
  );
  const { result } = renderHook(() => useInsuranceStep(step, cart.setTravelers([person])), {
    wrapper,
  });
  act(() => void result.current.goOn());
  expect(next).toHaveBeenCalledTimes(timesGoneOn);
});

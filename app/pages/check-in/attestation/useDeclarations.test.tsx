import { act, renderHook } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';

import { createTestStore } from '#/components/page/pageTestUtils';
import { NavigationService } from '#/config/NavigationService';
import type { PropsOf } from '#/config/ScreenProps';
import type { CartPNR } from '#/models/cart/CartPNR';
import { makeCart } from '#/models/trips/fixtures';

import { declarationOptionTypes as types, selectAcceptedTravelers } from './declarations';
import { useDeclarations } from './useDeclarations';

const showModal = jest.spyOn(NavigationService, 'showModal').mockResolvedValue('modal');

const traveler = (firstName: string, classificationPaxType = 'ADULT') => ({
  firstName,
  lastName: 'Luna',
  classificationPaxType,
  isSelectedToCheckin: true,
});

const createHookRenderer = () => {
  const store = createTestStore();
  const wrapper = ({ children }: { children: ReactNode }) => (
    <Provider store={store}>{children}</Provider>
  );
  return (cart: CartPNR, flight = 'VISADO/MEX_JFK') =>
    renderHook(() => useDeclarations(cart, flight), { wrapper });
};

test('a new signatory keeps the declarations for the others, and the previous signatory is asked again', async () => {
  const cart = makeCart([traveler('Ana'), traveler('Luis'), traveler('Emma', 'CHILD')]);
  const [ana, luis, emma] = cart.travelerInfo.toArray();
  const renderDeclarations = createHookRenderer();
  const { result } = renderDeclarations(cart);
  const openNextForm = async () => {
    await act(async () => void result.current.openNextForm());
    return showModal.mock.lastCall![0].passProps as Record<string, unknown> & {
      onComplete: (...answer: unknown[]) => void;
    };
  };

  const first = await openNextForm();
  expect(first.adultPassengers).toEqual([ana, luis]);
  act(() => first.onComplete(ana, types.WITH_NEGATIVE_TEST));
  const second = await openNextForm();
  expect(second).toMatchObject({ signatoryPassengerName: 'Ana Luna', passengers: [luis, emma] });
  act(() =>
    second.onComplete([
      { passenger: luis, declarationType: types.WITHOUT_DOCUMENTATION },
      { passenger: emma, declarationType: types.WITH_NEGATIVE_TEST },
    ]),
  );
  expect(result.current.isComplete).toBe(true);
  expect(renderDeclarations(cart).result.current.isComplete).toBe(true);
  expect(renderDeclarations(cart, 'VISADO/JFK_MEX').result.current.declarations).toEqual([]);
  const acceptedTravelers = selectAcceptedTravelers(
    cart,
    result.current.declarations,
  ).travelerInfo.toArray();
  expect(acceptedTravelers.map(({ firstName }) => firstName)).toEqual(['Ana', 'Emma']);

  act(() => first.onComplete(luis, types.COVID_RECOVERED_CONFIRMED));
  expect(result.current.isComplete).toBe(false);
  expect((await openNextForm()).passengers).toEqual([ana]);
  expect(result.current.declarations.map(({ passenger }) => passenger)).toEqual([luis, emma]);
});

test('an adult who is already checked in signs for a child who checks in later', async () => {
  const cart = makeCart([
    { ...traveler('Ana'), checkinStatus: true },
    traveler('Luis'),
    traveler('Emma', 'CHILD'),
  ]).updateCartTravelers([{ id: '3', status: true }]);
  const { result } = createHookRenderer()(cart);
  await act(async () => void result.current.openNextForm());
  const { passenger, setSignatoryPassengerAndDeclaration: sign } = showModal.mock.lastCall![0]
    .passProps as unknown as PropsOf<'MY_TRIPS_CHECK_IN_ATTESTATION_SIGNATORY_PASSENGER_DECLARATION'>;
  expect(passenger.firstName).toBe('Ana');
  act(() => sign(passenger, types.WITH_NEGATIVE_TEST));
  expect(result.current.rows.map((row) => row.passenger.firstName)).toEqual(['Ana', 'Emma']);
  const accepted = selectAcceptedTravelers(cart, [
    ...result.current.declarations,
    { passenger: cart.travelerInfo.first()!, declarationType: types.WITH_NEGATIVE_TEST },
  ]);
  expect(accepted.travelerInfo.toArray().map(({ firstName }) => firstName)).toEqual(['Emma']);
});

/*
 * Checks what the support copy of the state leaves out and what it keeps. Planted secrets are
 * spread over a real initial state, which is serialized once; the text is then searched for them
 * and parsed back.
 */
import { createFormRecord } from '#/models/forms/formRecord';
import { UserProfileUIModel } from '#/models/profile/UserProfileUIModel';
import { createAppStore } from '#/store/createAppStore';

import { serializeStateForSupport } from './serializeStateForSupport';

test('contains everything but credentials, cards and documents', async () => {
  const state = (await createAppStore({ reset: true })).getState();
  const instance: Record<string, unknown> = { componentId: 'screen-7' };
  // The object refers to itself, as a live component instance may. Plain `JSON.stringify` would
  // throw on such a cycle.
  instance.self = instance;
  const userProfile = new UserProfileUIModel({
    settings: { favoriteStoreFront: 'mx' },
  });

  // Each secret has its own number, so one that turns up in the text points to the field that let
  // it through. Some sit in slices that are otherwise kept, such as the passport number beside
  // 'Ana'.
  const text = serializeStateForSupport({
    ...state,
    profile: {
      ...state.profile,
      profileData: { userToken: 'SECRET-1', userProfile },
      savedLogInData: { accountNumber: 'SECRET-2', password: 'SECRET-3', remember: true },
    },
    form: {
      payment: createFormRecord({ holder: 'SECRET-4' }),
      passengerDetails: createFormRecord({
        firstName: 'Ana',
        passportNumber: 'SECRET-5',
        ktn: 'SECRET-9',
      }),
    },
    kx: {
      ...state.kx,
      navigator: { ...state.kx.navigator, instance },
      storedForm: {
        ...state.kx.storedForm,
        payment: { holder: 'SECRET-6' },
        passengerDetail: { visaNumber: 'SECRET-7' },
      },
    },
    errorHandling: { ...state.errorHandling, failedAction: { recreateSelf: () => 'SECRET-8' } },
  });

  // Absence alone would also hold for an empty text, so the checks below make sure that harmless
  // neighbours of the secrets survive.
  expect(text).not.toMatch(/SECRET/);
  const copy = JSON.parse(text);
  expect(copy.form.passengerDetails.values.firstName).toBe('Ana');
  expect(copy.kx.navigator.instance.componentId).toBe('screen-7');
  expect(copy.profile.profileData.userProfile.settings.favoriteStoreFront).toBe('mx');
  expect(copy.storefront.storefront).toBe(state.storefront.storefront);
});

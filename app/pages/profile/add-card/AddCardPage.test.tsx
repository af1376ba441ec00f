import { screen } from '@testing-library/react-native';

import { renderPage } from '#/components/page/pageTestUtils';
import { makeState } from '#/reducers/stateFixtures';
import texts from '#/static/texts/en';

import { AddCardPage } from './AddCardPage';

jest.mock('#/components/page/usePreloadScreens');

test.each([
  ['MX', 'Reforma'],
  ['ES', ''],
])('after a card from %s, the street of the next one starts as "%s"', async (country, street) => {
  const billingAddress = { addressOne: 'Reforma', country };
  const member = { personalCreditCards: [{ id: 1, billingAddress }] };
  await renderPage(AddCardPage, {}, makeState({ member }));
  expect(screen.getByLabelText(texts.NATIVE_ADD_CARD_STREET_LABEL).props.value).toBe(street);
});

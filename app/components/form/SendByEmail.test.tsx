import { act, fireEvent, screen } from '@testing-library/react-native';

import { renderPage } from '#/components/page/pageTestUtils';
import say from '#/static/texts/en';

import { SendByEmail } from './SendByEmail';

test('says what is wrong with an email address until the user corrects it', async () => {
  await renderPage(SendByEmail, { send: jest.fn() });
  const field = screen.getByLabelText(say.NATIVE_ADD_CARD_EMAIL_LABEL);
  const error = () => screen.queryByText(say.CONTENT_CONTACT_US_VALIDATION_EMAIL_INVALID);
  jest.useFakeTimers();
  const enter = (text: string) => {
    fireEvent.changeText(field, text);
    act(() => jest.runAllTimers());
  };
  enter('ana@example');
  expect(error()).toBeNull();
  fireEvent(field, 'blur');
  expect(error()).toBeOnTheScreen();
  enter('ana@example.com');
  expect(error()).toBeNull();
  jest.useRealTimers();
});

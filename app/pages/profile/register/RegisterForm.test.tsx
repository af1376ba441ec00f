import { fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';

import { renderPage } from '#/components/page/pageTestUtils';
import { REGISTER_FORM_ID } from '#/models/booking/formIds';
import say from '#/static/texts/en';

import { RegisterForm } from './RegisterForm';

test('a user who closes the form by mistake finds everything but the password again', async () => {
  const props = {
    countryContent: [],
    storefront: 'us',
    creatingAccount: false,
    onRegister: jest.fn(),
    onShowSite: jest.fn(),
  };
  const { store, unmount } = await renderPage(RegisterForm, props);
  const firstName = say.NATIVE_SETTINGS_PASSENGER_DETAILS_FIELDS_FIRSTNAME;
  fireEvent.changeText(screen.getByLabelText(firstName), 'Rodrigo');
  for (const label of [
    say.NATIVE_REGISTER_FIELD_CREATE_PASSWORD,
    say.NATIVE_REGISTER_FIELD_CONFIRMPASSWORD,
  ]) {
    fireEvent.changeText(screen.getByLabelText(label), 'Norvane2027');
  }
  unmount();
  expect(store.getState().form[REGISTER_FORM_ID]?.values).toEqual({ firstName: 'Rodrigo' });
  render(
    <Provider store={store}>
      <RegisterForm {...props} />
    </Provider>,
  );
  expect(screen.getByDisplayValue('Rodrigo')).toBeOnTheScreen();
});

import { act, fireEvent, screen } from '@testing-library/react-native';

import { NavigationService } from '#/config/NavigationService';
import { createTestApp } from '#/flows/flowTestUtils';
import { Navigation } from '#/platform/navigation';
import { createCredentials } from '#/services/airlineTestUtils';

let host: Awaited<ReturnType<typeof createTestApp>>;
beforeAll(async () => {
  host = await createTestApp('ADD_FNN');
  const { setStorefrontAndLanguage } = await import('#/store/content/languageActions');
  await host.store.dispatch(
    setStorefrontAndLanguage({ storefront: 'mx', language: 'en', isChoice: true }),
  );
});
afterAll(() => host.airline.close());

const openForm = async () => {
  await host.reset();
  const passProps = { pnrCode: 'LIGERA' };
  await act(() => NavigationService.showOverlay({ screen: 'ADD_FNN', passProps }));
  return screen.findByPlaceholderText('100200300');
};

test('My trips shows a rejected number if the member closes the form before the response', async () => {
  const { airline, store } = host;
  const { signInUserProfile } = await import('#/store/api/signInActions');
  await act(() => store.dispatch(signInUserProfile(createCredentials('100200302'))));
  fireEvent.changeText(await openForm(), '987654321');
  const respond = airline.delayResponse('ffn-association');
  await act(async () => {
    fireEvent.press(screen.getByText('Add'));
    await airline.waitForResponses();
  });
  expect(airline.getRequestsTo('ffn-association')).toHaveLength(1);
  await act(() => Navigation.dismissOverlays({ except: [] }));
  await act(async () => {
    respond();
    await airline.waitForResponses();
  });
  expect(store.getState().recentFFN).toMatchObject([{ pnr: 'LIGERA', ffnAssociation: 'FAIL' }]);
});

test('rejects a number with too many digits, and does not shorten it to another one', async () => {
  const input = await openForm();
  const button = () => screen.getByRole('button', { name: 'Add' });
  fireEvent.changeText(input, '12345678901');
  expect(button()).toBeEnabled();
  fireEvent.changeText(input, '123456789012');
  expect(button()).toBeDisabled();
});

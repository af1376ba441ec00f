import { act, fireEvent, screen } from '@testing-library/react-native';

import { NavigationService } from '#/config/NavigationService';
import { createTestApp } from '#/flows/flowTestUtils';
import { Navigation } from '#/platform/navigation';
import { createCredentials } from '#/services/airlineTestUtils';

let host: Awaited<ReturnType<typeof createTestApp>>;
beforeAll(async () => {
  host = await createTestApp('ADD_FNN');
});
afterAll(() => host.airline.close());

test('My trips shows a rejected number if the member closes the form before the response', async () => {
  const { setStorefrontAndLanguage } = await import('#/store/content/languageActions');
  const { airline, store } = host;
  await store.dispatch(
    setStorefrontAndLanguage({ storefront: 'mx', language: 'en', isChoice: true }),
  );
  const { signInUserProfile } = await import('#/store/api/signInActions');
  await act(() => store.dispatch(signInUserProfile(createCredentials('100200302'))));
  await host.reset();
  const passProps = { pnrCode: 'LIGERA' };
  await act(() => NavigationService.showOverlay({ screen: 'ADD_FNN', passProps }));
  fireEvent.changeText(await screen.findByPlaceholderText('100200300'), '987654321');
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

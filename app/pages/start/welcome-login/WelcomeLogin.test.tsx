import { renderPage } from '#/components/page/pageTestUtils';
import { NavigationService } from '#/config/NavigationService';
import { emit } from '#/platform/navigation/events';
import { setAsGuest } from '#/store/appActions';
import { setStoreWriter } from '#/store/persistence/storeWriter';

import WelcomeLogin from './WelcomeLogin';

jest.mock('#/platform/web-page', () => ({ WebPage: () => null }));

test('opens a requested page as a guest, without showing the welcome screen', async () => {
  const switchToTab = jest.spyOn(NavigationService, 'switchToTab').mockReturnValue();
  const onComplete = jest.fn();
  const flush = jest.fn(async () => []);
  setStoreWriter({ flush, purgeSessionData: flush });
  const props = { goToPage: 'NATIVE_BOOKING_FLIGHT', onComplete };
  const { sent, toJSON } = await renderPage(WelcomeLogin, props);
  expect(toJSON()).toBeNull();
  expect(sent).toContainEqual(setAsGuest(true));
  expect(flush).toHaveBeenCalledTimes(1);
  expect(onComplete).toHaveBeenCalledTimes(1);

  emit('componentDidAppear', { componentId: 'menu', componentName: 'MENU' });
  expect(switchToTab).not.toHaveBeenCalled();
  emit('componentDidAppear', { componentId: 'home', componentName: 'HOME' });
  emit('componentDidAppear', { componentId: 'home', componentName: 'HOME' });
  expect(switchToTab).toHaveBeenCalledTimes(1);
  expect(switchToTab).toHaveBeenCalledWith('MainStack', { tabIndex: 2 });
});

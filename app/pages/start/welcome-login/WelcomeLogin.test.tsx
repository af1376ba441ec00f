import { openPage } from '#/components/page/pageForTest';
import { NavigationService } from '#/config/NavigationService';
import { emit } from '#/platform/navigation/events';
import { setAsGuest } from '#/store/appActions';
import { setWriting } from '#/store/persistence/writeStore';

import WelcomeLogin from './WelcomeLogin';

jest.mock('#/platform/web-page', () => ({ WebPage: () => null }));

test('somebody who has asked for a page goes there as a guest, without a stop', async () => {
  const switchToTab = jest.spyOn(NavigationService, 'switchToTab').mockReturnValue();
  const onComplete = jest.fn();
  const write = jest.fn(async () => []);
  setWriting({ write, writeAnew: write });
  const props = { goToPage: 'NATIVE_BOOKING_FLIGHT', onComplete };
  const { sent, toJSON } = await openPage(WelcomeLogin, props);
  expect(toJSON()).toBeNull();
  expect(sent).toContainEqual(setAsGuest(true));
  expect(write).toHaveBeenCalledTimes(1);
  expect(onComplete).toHaveBeenCalledTimes(1);

  emit('componentDidAppear', { componentId: 'menu', componentName: 'MENU' });
  expect(switchToTab).not.toHaveBeenCalled();
  emit('componentDidAppear', { componentId: 'home', componentName: 'HOME' });
  emit('componentDidAppear', { componentId: 'home', componentName: 'HOME' });
  expect(switchToTab).toHaveBeenCalledTimes(1);
  expect(switchToTab).toHaveBeenCalledWith('MainStack', { tabIndex: 2 });
});

import { render } from '@testing-library/react-native';

import { NavigationService } from '#/config/NavigationService';
import { emit } from '#/platform/navigation/events';
import { setAsGuest } from '#/store/appActions';

import WelcomeLogin from './WelcomeLogin';

jest.mock('#/platform/web-page', () => ({ WebPage: () => null }));

test('somebody who has asked for a page goes there as a guest, without a stop', () => {
  const switchToTab = jest.spyOn(NavigationService, 'switchToTab').mockReturnValue();
  const dispatch = jest.fn();
  const onComplete = jest.fn();
  const view = render(
    <WelcomeLogin
      componentId="welcome"
      dispatch={dispatch}
      goToPage="NATIVE_BOOKING_FLIGHT"
      language="es"
      onComplete={onComplete}
      storefront="mx"
    />,
  );
  expect(view.toJSON()).toBeNull();
  expect(dispatch).toHaveBeenCalledWith(setAsGuest(true));
  expect(onComplete).toHaveBeenCalledTimes(1);

  emit('componentDidAppear', { componentId: 'menu', componentName: 'MENU' });
  expect(switchToTab).not.toHaveBeenCalled();
  emit('componentDidAppear', { componentId: 'home', componentName: 'HOME' });
  emit('componentDidAppear', { componentId: 'home', componentName: 'HOME' });
  expect(switchToTab).toHaveBeenCalledTimes(1);
  expect(switchToTab).toHaveBeenCalledWith('MainStack', { tabIndex: 2 });
});

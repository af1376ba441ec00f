/*
 * Follows one image through a failure offline, the return of the connection and a failure online.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';

import { renderPage } from '#/components/page/pageTestUtils';
import { images } from '#/config/theme/images';
import { connectionChange } from '#/reducers/network';

import AnimatedCachedImage from './AnimatedCachedImage';

const getImage = () => screen.root;
const source = { uri: 'https://norvane.example/cun.webp' };

test('shows a placeholder for an image that cannot be loaded, and tries again when the device is back online', async () => {
  const onLoad = jest.fn();
  const { store } = await renderPage(AnimatedCachedImage, { source, onLoad });
  const connect = (isConnected: boolean) =>
    act(() => store.dispatch(connectionChange(isConnected)));
  // Has to come before the error, because the component stores the connection state at the moment
  // of failure. After an error online, the source would not come back below.
  connect(false);
  fireEvent(getImage(), 'error');
  expect(onLoad).not.toHaveBeenCalled();
  expect(getImage()).toHaveProp('source', images.NO_IMAGE);
  // This is the placeholder's own load event, which also counts as loaded for the caller.
  fireEvent(getImage(), 'load');
  expect(onLoad).toHaveBeenCalledTimes(1);

  connect(true);
  expect(getImage()).toHaveProp('source', source);
  fireEvent(getImage(), 'error');
  expect(getImage()).toHaveProp('source', images.NO_IMAGE);
});

import { act, fireEvent, screen } from '@testing-library/react-native';

import { renderPage } from '#/components/page/pageTestUtils';
import { images } from '#/config/theme/images';
import { connectionChange } from '#/reducers/network';

import AnimatedCachedImage from './AnimatedCachedImage';

const picture = () => screen.getByLabelText('Cancún');
const source = { uri: 'https://norvane.example/cun.webp' };

test('a picture that cannot be had gives way to a plain one, until there is a connection again', async () => {
  const onLoad = jest.fn();
  const { store } = await renderPage(AnimatedCachedImage, {
    source,
    onLoad,
    accessibilityLabel: 'Cancún',
  });
  const connect = (isConnected: boolean) =>
    act(() => store.dispatch(connectionChange(isConnected)));
  connect(false);
  fireEvent(picture(), 'error');
  expect(onLoad).not.toHaveBeenCalled();
  expect(picture()).toHaveProp('source', images.NO_IMAGE);
  fireEvent(picture(), 'load');
  expect(onLoad).toHaveBeenCalledTimes(1);

  connect(true);
  expect(picture()).toHaveProp('source', source);
  fireEvent(picture(), 'error');
  expect(picture()).toHaveProp('source', images.NO_IMAGE);
});

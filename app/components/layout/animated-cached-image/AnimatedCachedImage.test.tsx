import { fireEvent, render, screen } from '@testing-library/react-native';

import { images } from '#/config/theme/images';

import AnimatedCachedImage from '.';

test('a picture that cannot be had gives way to a plain one and is reported once', () => {
  const onLoad = jest.fn();
  const picture = (uri: string) => (
    <AnimatedCachedImage source={{ uri }} onLoad={onLoad} accessibilityLabel="Cancún" />
  );
  const { rerender } = render(picture('https://norvane.example/cun.webp'));
  fireEvent(screen.getByLabelText('Cancún'), 'error');
  expect(onLoad).not.toHaveBeenCalled();
  expect(screen.getByLabelText('Cancún')).toHaveProp('source', images.NO_IMAGE);
  fireEvent(screen.getByLabelText('Cancún'), 'load');
  expect(onLoad).toHaveBeenCalledTimes(1);

  rerender(picture('https://norvane.example/mid.webp'));
  expect(screen.getByLabelText('Cancún')).toHaveProp('source', {
    uri: 'https://norvane.example/mid.webp',
  });
});

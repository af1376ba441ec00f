import { render } from '@testing-library/react-native';

import ErrorBox from './ErrorBox';

test('an error that cannot be drawn is answered by itself', () => {
  jest.spyOn(console, 'error').mockReturnValue();
  const onClose = jest.fn();
  const notText = {} as string;
  render(
    <ErrorBox message={notText} backdropOpacity={0.5} onClose={onClose} onPress={jest.fn()} />,
  );
  expect(onClose).toHaveBeenCalledTimes(1);
});

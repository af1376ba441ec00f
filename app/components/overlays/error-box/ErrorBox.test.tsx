import { render } from '@testing-library/react-native';

import ErrorBox from './ErrorBox';

test('an error message that cannot be rendered closes at once', () => {
  jest.spyOn(console, 'error').mockReturnValue();
  const onClose = jest.fn();
  const notText = {} as string;
  render(
    <ErrorBox message={notText} backdropOpacity={0.5} onClose={onClose} onPress={jest.fn()} />,
  );
  expect(onClose).toHaveBeenCalledTimes(1);
});

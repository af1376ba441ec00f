import { Alert } from 'react-native';

import { showDialog } from '.';

test('a dialog stays open when the user touches the screen beside it', () => {
  const alert = jest.spyOn(Alert, 'alert').mockImplementation();
  const decline = jest.fn();
  showDialog({ title: 'Leave?', buttons: [{ text: 'No', isCancel: true, onPress: decline }] });
  const [, , buttons, options] = alert.mock.lastCall!;
  expect(options?.cancelable).toBe(false);
  buttons?.[0]?.onPress?.();
  expect(decline).toHaveBeenCalledTimes(1);
});

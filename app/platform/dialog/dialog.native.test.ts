import { Alert } from 'react-native';

import { showDialog } from '.';

test("Android's Back presses the way out", () => {
  const alert = jest.spyOn(Alert, 'alert').mockImplementation();
  const accept = jest.fn();
  const decline = jest.fn();
  showDialog({
    title: 'Change country?',
    buttons: [
      { text: 'Yes', onPress: accept },
      { text: 'No', isCancel: true, onPress: decline },
    ],
  });
  const options = alert.mock.lastCall?.[3];
  expect(options?.cancelable).toBe(true);
  options?.onDismiss?.();
  expect(decline).toHaveBeenCalledTimes(1);
  expect(accept).not.toHaveBeenCalled();

  // Where leaving is no answer yet, it presses nothing.
  const leave = jest.fn();
  const buttons = [{ text: 'No', isCancel: true, onPress: decline }];
  showDialog({ title: 'Change country?', buttons, onLeave: leave });
  alert.mock.lastCall?.[3]?.onDismiss?.();
  expect(leave).toHaveBeenCalledTimes(1);
  expect(decline).toHaveBeenCalledTimes(1);

  showDialog({ title: 'No connection', buttons: [{ text: 'Got it', onPress: accept }] });
  alert.mock.lastCall?.[3]?.onDismiss?.();
  expect(accept).toHaveBeenCalledTimes(1);
});

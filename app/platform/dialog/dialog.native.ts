import { Alert } from 'react-native';

import type { Dialog } from '.';

const getButtonStyle = ({ isCancel, isDestructive }: Dialog['buttons'][number]) =>
  isCancel ? 'cancel' : isDestructive ? 'destructive' : 'default';

/** Only its buttons close the dialog. It closes before their action runs. */
export const showDialog = ({ title, message, buttons }: Dialog): void =>
  Alert.alert(
    title,
    message,
    buttons.map((button) => ({
      text: button.text,
      style: getButtonStyle(button),
      onPress: button.onPress,
    })),
    { cancelable: false },
  );

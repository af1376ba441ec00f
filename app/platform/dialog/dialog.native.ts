import { Alert } from 'react-native';

import type { Dialog } from '.';

const getButtonStyle = ({ isCancel, isDestructive }: Dialog['buttons'][number]) =>
  isCancel ? 'cancel' : isDestructive ? 'destructive' : 'default';

/** Shows the system's dialog, which only its buttons close. They close it first, and run their action then. */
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

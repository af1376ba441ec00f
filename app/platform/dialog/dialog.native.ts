import { Alert } from 'react-native';

import type { Dialog } from '.';
import { findWayOut } from './findWayOut';

const styleOf = ({ isCancel, isDestructive }: Dialog['buttons'][number]) =>
  isCancel ? 'cancel' : isDestructive ? 'destructive' : 'default';

/** Shows the system's dialog. Pressing a button closes it first and runs its action then. */
export const showDialog = ({ title, message, buttons, onLeave }: Dialog): void => {
  const wayOut = findWayOut({ buttons, onLeave });
  Alert.alert(
    title,
    message,
    buttons.map((button) => ({
      text: button.text,
      style: styleOf(button),
      onPress: button.onPress,
    })),
    // Android closes the dialog on Back or a touch beside it without pressing any button.
    { cancelable: wayOut !== undefined, onDismiss: () => wayOut?.onPress?.() },
  );
};

import type { ReactNode } from 'react';
import { KeyboardAvoidingView, Platform, StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

/**
 * Keeps what stands in it above the keyboard, which Android lays over the app. It reaches from the upper edge of the
 * window down; on iOS the scrolling parts make room themselves.
 */
export const KeyboardAvoider = ({ children }: { children: ReactNode }) => {
  const { bottom } = useSafeAreaInsets();
  return (
    <KeyboardAvoidingView
      behavior="padding"
      enabled={Platform.OS === 'android'}
      // What keeps free of the device's lower edge need not do so above the keyboard.
      keyboardVerticalOffset={-bottom}
      style={styles.room}
    >
      {children}
    </KeyboardAvoidingView>
  );
};

const styles = StyleSheet.create({ room: { flex: 1 } });

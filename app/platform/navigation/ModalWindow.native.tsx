import { useEffect } from 'react';
import { Modal, Platform, StyleSheet, View } from 'react-native';
import { FullWindowOverlay } from 'react-native-screens';

import { useBackToClose, useIsOnTop, useScreenId } from './hooks';
import type { ModalWindowProps } from './ModalWindowProps';
import { Navigation } from './Navigation';
import { SafeArea } from './SafeArea';

let openWindows = 0;

export const hasOpenWindow = (): boolean => openWindows > 0;

const countWindow = () => {
  openWindows += 1;
  return () => void (openWindows -= 1);
};

export const ModalWindow = ({ isOpen, onBack, children }: ModalWindowProps) => {
  useBackToClose(isOpen, onBack);
  const isInOverlay = Navigation.isOverlay(useScreenId());
  // If another screen opens, the window is hidden until that closes. Otherwise it would cover that
  // screen.
  const isShown = useIsOnTop() && isOpen;
  useEffect(() => (isShown && !isInOverlay ? countWindow() : undefined), [isShown, isInOverlay]);
  // An overlay has its own system window, and the system shows no other one over that.
  if (isInOverlay) {
    return isOpen && <View style={StyleSheet.absoluteFill}>{children}</View>;
  }
  const content = <SafeArea>{children}</SafeArea>;
  // On iOS, `Modal` fails to open while another modal or a screen is still closing.
  if (Platform.OS === 'ios') return isShown && <FullWindowOverlay>{content}</FullWindowOverlay>;
  return (
    <Modal
      visible={isShown}
      transparent
      statusBarTranslucent
      animationType="fade"
      onRequestClose={onBack}
    >
      {content}
    </Modal>
  );
};

export { Fragment as ModalWindowHost } from 'react';

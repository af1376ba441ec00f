import { useEffect } from 'react';
import { Modal, Platform, StyleSheet, View } from 'react-native';
import { FullWindowOverlay } from 'react-native-screens';

import { useBackToClose, useIsOnTop, useScreenId } from './hooks';
import type { ModalWindowProps } from './ModalWindowProps';
import { Navigation } from './Navigation';
import { SafeArea } from './SafeArea';

let openWindows = 0;

/** Whether a page has a window open. */
export const hasOpenWindow = (): boolean => openWindows > 0;

const countWindow = () => {
  openWindows += 1;
  return () => void (openWindows -= 1);
};

/** A see-through window of the system over everything. */
export const ModalWindow = ({ isOpen, onBack, children }: ModalWindowProps) => {
  useBackToClose(isOpen, onBack);
  const isInOverlay = Navigation.isOverlay(useScreenId());
  // It would lie over a screen that opens now, and waits until that closes.
  const isShown = useIsOnTop() && isOpen;
  useEffect(() => (isShown && !isInOverlay ? countWindow() : undefined), [isShown, isInOverlay]);
  // An overlay has a window of its own, over which the system shows no other.
  if (isInOverlay) {
    return isOpen && <View style={StyleSheet.absoluteFill}>{children}</View>;
  }
  const content = <SafeArea>{children}</SafeArea>;
  // The other kind fails to open on iOS while one of its own, or a screen, is still on its way out.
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

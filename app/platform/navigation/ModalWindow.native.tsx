import { useSyncExternalStore } from 'react';
import { Modal, StyleSheet, View } from 'react-native';

import { useBackToClose, useIsOnTop, useScreenId } from './hooks';
import type { ModalWindowProps } from './ModalWindowProps';
import { Navigation } from './Navigation';
import { SafeArea } from './SafeArea';

/** A see-through window of the system over everything. */
export const ModalWindow = ({ isOpen, onBack, children }: ModalWindowProps) => {
  useBackToClose(isOpen, onBack);
  const isOnTop = useIsOnTop();
  const isCovered = useSyncExternalStore(Navigation.subscribe, Navigation.hasOverlay);
  // An overlay has a window of its own, over which the system shows no other.
  if (Navigation.isOverlay(useScreenId())) {
    return isOpen && <View style={StyleSheet.absoluteFill}>{children}</View>;
  }
  return (
    <Modal
      // It would lie over a screen or an overlay that opens now: it waits until that closes.
      visible={isOpen && isOnTop && !isCovered}
      transparent
      statusBarTranslucent
      animationType="fade"
      onRequestClose={onBack}
    >
      <SafeArea>{children}</SafeArea>
    </Modal>
  );
};

export { Fragment as WindowsGround } from 'react';

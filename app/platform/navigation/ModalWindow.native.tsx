import { Modal, StyleSheet, View } from 'react-native';

import { useBackToClose, useScreenId } from './hooks';
import type { ModalWindowProps } from './ModalWindowProps';
import { Navigation } from './Navigation';

/** A see-through window of the system over everything. */
export const ModalWindow = ({ isOpen, label, onBack, children }: ModalWindowProps) => {
  useBackToClose(isOpen, onBack);
  // An overlay has a window of its own, over which the system shows no other.
  if (Navigation.isOverlay(useScreenId())) {
    return isOpen && <View style={StyleSheet.absoluteFill}>{children}</View>;
  }
  return (
    <Modal
      visible={isOpen}
      transparent
      statusBarTranslucent
      animationType="fade"
      accessibilityLabel={label}
      onRequestClose={onBack}
    >
      {children}
    </Modal>
  );
};

export { Fragment as WindowsGround } from 'react';

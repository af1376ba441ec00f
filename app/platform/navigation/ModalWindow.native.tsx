import { Modal } from 'react-native';

import { useBackToClose } from './hooks';
import type { ModalWindowProps } from './ModalWindowProps';

/** A see-through window of the system over everything. */
export const ModalWindow = ({ isOpen, label, onBack, children }: ModalWindowProps) => {
  useBackToClose(isOpen, onBack);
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

import { Fragment, type ReactNode, useState } from 'react';
import { Modal, Platform, StyleSheet, View } from 'react-native';
import { FullWindowOverlay } from 'react-native-screens';

import { KeyboardAvoider } from '#/platform/keyboard';

import { InertContainer } from './InertContainer';
import { hasOpenWindow } from './ModalWindow';
import { Navigation } from './Navigation';
import type { OverlaysProps } from './OverlaysProps';

const Dialog = ({ children }: { children: ReactNode }) => (
  <Modal transparent statusBarTranslucent onRequestClose={() => Navigation.goBack()}>
    {children}
  </Modal>
);

/**
 * Returns a window that covers everything that is open. iOS always needs one. On Android, only
 * another modal covers an open modal, but inside it the on-screen keyboard is not detected.
 */
const chooseWindow = () => {
  if (Platform.OS === 'ios') return FullWindowOverlay;
  return hasOpenWindow() ? Dialog : Fragment;
};

const Overlays = ({ children }: { children: ReactNode }) => {
  const [Window] = useState(() => chooseWindow());
  return <Window>{children}</Window>;
};

export const OverlaysView = ({ children, overlays }: OverlaysProps) => (
  <>
    <InertContainer isInert={overlays.length > 0}>{children}</InertContainer>
    {overlays.length > 0 && (
      <Overlays>
        {overlays.map((overlay) => (
          <View key={overlay.key} style={StyleSheet.absoluteFill} accessibilityViewIsModal>
            <KeyboardAvoider>{overlay}</KeyboardAvoider>
          </View>
        ))}
      </Overlays>
    )}
  </>
);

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
 * What lies over everything that is open now. On iOS that takes such an overlay; on Android a page's window can only be
 * covered by another one, which knows nothing of the keyboard.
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

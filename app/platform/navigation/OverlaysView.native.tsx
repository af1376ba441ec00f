import { Fragment, type ReactNode, useState } from 'react';
import { Modal, Platform, StyleSheet, View } from 'react-native';
import { FullWindowOverlay } from 'react-native-screens';

import { KeyboardRoom } from '#/platform/keyboard';

import { Covered } from './Covered';
import { hasWindow } from './ModalWindow';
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
  return hasWindow() ? Dialog : Fragment;
};

const Overlays = ({ children }: { children: ReactNode }) => {
  const [Window] = useState(() => chooseWindow());
  return <Window>{children}</Window>;
};

export const OverlaysView = ({ children, overlays }: OverlaysProps) => (
  <>
    <Covered isCovered={overlays.length > 0}>{children}</Covered>
    {overlays.length > 0 && (
      <Overlays>
        {overlays.map((overlay) => (
          <View key={overlay.key} style={StyleSheet.absoluteFill} accessibilityViewIsModal>
            <KeyboardRoom>{overlay}</KeyboardRoom>
          </View>
        ))}
      </Overlays>
    )}
  </>
);

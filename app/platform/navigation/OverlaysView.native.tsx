import { Fragment } from 'react';
import { Platform, StyleSheet, View } from 'react-native';
import { FullWindowOverlay } from 'react-native-screens';

import { KeyboardRoom } from '#/platform/keyboard';

import { Covered } from './Covered';
import type { OverlaysProps } from './Overlays';

// On iOS a modal is a window part of its own, which only such an overlay can cover.
const Window = Platform.OS === 'ios' ? FullWindowOverlay : Fragment;

export const OverlaysView = ({ children, overlays }: OverlaysProps) => (
  <>
    <Covered isCovered={overlays.length > 0}>{children}</Covered>
    {overlays.length > 0 && (
      <Window>
        {overlays.map((overlay) => (
          <View key={overlay.key} style={StyleSheet.absoluteFill} accessibilityViewIsModal>
            <KeyboardRoom>{overlay}</KeyboardRoom>
          </View>
        ))}
      </Window>
    )}
  </>
);

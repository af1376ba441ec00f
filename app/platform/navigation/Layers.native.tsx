import { Platform, StyleSheet } from 'react-native';
import { ScreenStack, ScreenStackItem, type StackPresentationTypes } from 'react-native-screens';

import type { Layer, LayersProps } from './Layer';
import { SafeArea } from './SafeArea';

const getPresentation = ({ modal }: Layer): StackPresentationTypes => {
  if (modal === undefined) return 'push';
  if (modal === 'overFullScreen') return 'transparentModal';
  // Android has no sheets that can contain a stack.
  if (modal === 'fullScreen' || Platform.OS === 'android') return 'fullScreenModal';
  return modal;
};

const isSheet = (layer: Layer): boolean => /Sheet$/.test(getPresentation(layer));

const getAnimation = ({ animated, modal }: Layer) => {
  if (!animated) return 'none';
  if (modal === 'overFullScreen') return 'fade';
  return modal === undefined ? 'slide_from_right' : 'slide_from_bottom';
};

export const Layers = ({ layers, onDismissed }: LayersProps) => (
  <ScreenStack style={styles.fill}>
    {layers.map((layer) => (
      <ScreenStackItem
        key={layer.key}
        screenId={layer.key}
        style={StyleSheet.absoluteFill}
        activityState={2}
        stackPresentation={getPresentation(layer)}
        stackAnimation={getAnimation(layer)}
        gestureEnabled={layer.canSwipeBack ?? isSheet(layer)}
        nativeBackButtonDismissalEnabled={false}
        // On Android, `OpenScreens` sets the status bar for the whole window.
        statusBarStyle={Platform.OS === 'ios' ? layer.statusBarStyle : undefined}
        headerConfig={{ hidden: true }}
        onDismissed={() => onDismissed(layer.key)}
      >
        {/* A sheet begins below the status bar, so its insets differ. */}
        {isSheet(layer) ? <SafeArea>{layer.content}</SafeArea> : layer.content}
      </ScreenStackItem>
    ))}
  </ScreenStack>
);

const styles = StyleSheet.create({ fill: { flex: 1 } });

import { type ReactNode, useSyncExternalStore } from 'react';
import {
  SafeAreaFrameContext,
  SafeAreaInsetsContext,
  type Metrics,
} from 'react-native-safe-area-context';

const SIDES = ['top', 'right', 'bottom', 'left'] as const;

const measure = (): Metrics => {
  const probe = document.body.appendChild(document.createElement('div'));
  probe.style.padding = SIDES.map((side) => `env(safe-area-inset-${side})`).join(' ');
  const { paddingTop, paddingRight, paddingBottom, paddingLeft } = getComputedStyle(probe);
  probe.remove();
  return {
    frame: { x: 0, y: 0, width: window.innerWidth, height: window.innerHeight },
    insets: {
      top: parseInt(paddingTop, 10),
      right: parseInt(paddingRight, 10),
      bottom: parseInt(paddingBottom, 10),
      left: parseInt(paddingLeft, 10),
    },
  };
};

let metrics: Metrics | undefined;

const subscribe = (onChange: () => void) => {
  const follow = () => {
    const { frame, insets } = measure();
    // The same object as before draws no screen again: a keyboard that opens resizes the window too.
    const isSame = SIDES.every((side) => insets[side] === metrics?.insets[side]);
    metrics = { frame, insets: isSame && metrics ? metrics.insets : insets };
    onChange();
  };
  window.addEventListener('resize', follow);
  return () => window.removeEventListener('resize', follow);
};

/**
 * Tells the screens how far the device's edges and bars reach into them. It measures before anything is
 * drawn, when that costs nothing.
 */
export const SafeArea = ({ children }: { children: ReactNode }) => {
  const { frame, insets } = useSyncExternalStore(subscribe, () => (metrics ??= measure()));
  return (
    <SafeAreaFrameContext.Provider value={frame}>
      <SafeAreaInsetsContext.Provider value={insets}>{children}</SafeAreaInsetsContext.Provider>
    </SafeAreaFrameContext.Provider>
  );
};

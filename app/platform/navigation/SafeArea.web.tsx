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
  const update = () => {
    const { frame, insets } = measure();
    // An on-screen keyboard resizes the window, too. Keep the same object if the insets have not
    // changed, so that no screen renders again.
    const isSame = SIDES.every((side) => insets[side] === metrics?.insets[side]);
    metrics = { frame, insets: isSame && metrics ? metrics.insets : insets };
    onChange();
  };
  window.addEventListener('resize', update);
  return () => window.removeEventListener('resize', update);
};

/** Measures before the first render, when the browser has no layout to recompute. */
export const SafeArea = ({ children }: { children: ReactNode }) => {
  const { frame, insets } = useSyncExternalStore(subscribe, () => (metrics ??= measure()));
  return (
    <SafeAreaFrameContext.Provider value={frame}>
      <SafeAreaInsetsContext.Provider value={insets}>{children}</SafeAreaInsetsContext.Provider>
    </SafeAreaFrameContext.Provider>
  );
};

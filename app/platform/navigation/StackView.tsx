import { memo, useMemo } from 'react';

import type { Layer } from './Layer';
import { Layers } from './Layers';
import type { ScreenNode, StackNode } from './layout';
import { Navigation } from './Navigation';
import { ScreenFrame } from './ScreenFrame';

const leave = (componentId: string) => void Navigation.leave(componentId);

const toLayer = (screen: ScreenNode, isFirst: boolean): Layer => ({
  key: screen.componentId,
  content: <ScreenFrame screen={screen} isFirst={isFirst} />,
  animated: screen.options.animated !== false,
  title: screen.options.topBar?.title?.text ?? '',
});

/** The screens of one stack, the last one on top. */
export const StackView = memo(({ stack: { screens } }: { stack: StackNode }) => {
  const layers = useMemo(
    () => screens.map((screen, index) => toLayer(screen, index === 0)),
    [screens],
  );
  return <Layers layers={layers} onDismissed={leave} />;
});

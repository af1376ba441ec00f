/*
 * Turns the screens of a stack into layers and shows them inside the stack's frame. The options of
 * each screen are translated here into what a layer needs to know, so `Layers` gets plain flags
 * and texts.
 */
import { memo, useMemo } from 'react';

import type { Layer } from './Layer';
import { Layers } from './Layers';
import type { ScreenNode, StackNode } from './layout';
import { Navigation } from './Navigation';
import { getScreenTitle, getStatusBarStyle, hasBackArrow } from './options';
import { ScreenFrame } from './ScreenFrame';
import { StackFrame } from './StackFrame';

const close = (componentId: string) => void Navigation.closeScreen(componentId);

/**
 * Animation and swiping are on unless an option is exactly `false`. Swiping back also requires a
 * back arrow, so a screen without one cannot be swiped away.
 */
const toLayer = (screen: ScreenNode, isFirst: boolean): Layer => ({
  key: screen.componentId,
  content: <ScreenFrame screen={screen} isFirst={isFirst} />,
  animated: screen.options.animated !== false,
  canSwipeBack: screen.options.canSwipeBack !== false && hasBackArrow(screen.options, isFirst),
  statusBarStyle: getStatusBarStyle(screen.options),
  title: getScreenTitle(screen.options),
});

interface Props {
  stack: StackNode;
  isAboveTabs?: boolean;
}

export const StackView = memo(({ stack, isAboveTabs = false }: Props) => {
  const { id, screens } = stack;
  // Compares the array by identity, so a change to the stack has to arrive as a new `screens`
  // array.
  const layers = useMemo(
    () => screens.map((screen, index) => toLayer(screen, index === 0)),
    [screens],
  );
  return (
    <StackFrame stackId={id} isAboveTabs={isAboveTabs}>
      <Layers layers={layers} onDismissed={close} />
    </StackFrame>
  );
});

import { Activity, useLayoutEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { FoldingProps } from './FoldingProps';
import { motionTime } from './index';

const TIME = 400;

/** Folds its content away, and back. Nothing of it is drawn while it is folded. */
export const Folding = ({ isFolded, unfoldsAtOnce = false, children }: FoldingProps) => {
  const view = useRef<View & HTMLElement>(null);
  const wasFolded = useRef(isFolded);
  const [isAway, setAway] = useState(isFolded);
  if (isAway && !isFolded) setAway(false);
  useLayoutEffect(() => {
    const element = view.current;
    if (!element || wasFolded.current === isFolded) return undefined;
    wasFolded.current = isFolded;
    if (unfoldsAtOnce && !isFolded) return undefined;
    const folding = element.animate(
      {
        height: ['0px', `${element.scrollHeight}px`],
        opacity: [0, 1],
        visibility: ['hidden', 'visible'],
        overflow: ['hidden', 'hidden'],
      },
      {
        duration: motionTime(TIME),
        direction: isFolded ? 'reverse' : 'normal',
        easing: 'ease-in-out',
      },
    );
    if (isFolded) folding.onfinish = () => setAway(true);
    return () => folding.cancel();
  }, [isFolded, unfoldsAtOnce]);
  return (
    <View ref={view} style={isFolded && styles.folded}>
      <Activity mode={isAway ? 'hidden' : 'visible'}>{children}</Activity>
    </View>
  );
};

const styles = StyleSheet.create({ folded: { height: 0, overflow: 'hidden' } });

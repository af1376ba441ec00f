import { useContext } from 'react';
import { StyleSheet } from 'react-native';

import { LoadingIndicator } from '#/components/page/LoadingIndicator';
import { TransitionView } from '#/components/page/motion/TransitionView';
import { useIsBusy } from '#/flows/engine/busyScreens';

import { StepContext } from './StepContext';

const HIDDEN = { opacity: 0 };
const SHOWN = { opacity: 0.8 };

/**
 * Covers the step while its cart is being saved, so that nothing can be changed. An overlay is
 * faster than `pointerEvents` on the content, which would make a browser restyle and repaint all of
 * it.
 */
export const SavingOverlay = () =>
  useIsBusy(useContext(StepContext)?.cartId) && (
    <TransitionView from={HIDDEN} to={SHOWN} duration={300} style={StyleSheet.absoluteFill}>
      <LoadingIndicator />
    </TransitionView>
  );

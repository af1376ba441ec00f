import { useContext } from 'react';
import { StyleSheet } from 'react-native';

import { LoadingIndicator } from '#/components/page/LoadingIndicator';
import { TransitionView } from '#/components/page/motion/TransitionView';
import { useIsBusy } from '#/flows/engine/busyScreens';

import { StepContext } from './StepContext';

const HIDDEN = { opacity: 0 };
const SHOWN = { opacity: 0.8 };

/**
 * Lies over what can be changed while the airline has the cart. What was chosen stays below, should that fail: kept from
 * touch by itself, it would all be styled and painted anew.
 */
export const SavingOverlay = () =>
  useIsBusy(useContext(StepContext)?.cartId) && (
    <TransitionView from={HIDDEN} to={SHOWN} duration={300} style={StyleSheet.absoluteFill}>
      <LoadingIndicator />
    </TransitionView>
  );

import { StyleSheet, View } from 'react-native';

import { LoadingOverlay } from '#/components/page/LoadingOverlay';
import { useHasElapsed } from '#/components/page/useHasElapsed';

/**
 * Covers the screen during a change of market, so that the user cannot continue. The spinner
 * appears only if it takes longer.
 */
export const MarketChangeOverlay = () =>
  useHasElapsed() ? <LoadingOverlay /> : <View style={StyleSheet.absoluteFill} />;

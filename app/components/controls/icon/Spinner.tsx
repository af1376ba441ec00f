/*
 * Draws a labelled ActivityIndicator that fades in from opacity 0 to 1; its color prop is a key
 * that is looked up in the theme's colors.
 */
import { ActivityIndicator } from 'react-native';

import { type ColorKey, colors } from '#/config/theme';
import TranslateManager from '#/config/TranslateManager';

import { TransitionView } from '#/components/page/motion/TransitionView';

export const Spinner = ({ color }: { color: ColorKey }) => (
  <TransitionView from={{ opacity: 0 }} to={{ opacity: 1 }} duration={300}>
    <ActivityIndicator
      accessibilityLabel={TranslateManager.get('NATIVE_A11Y_LOADING')}
      color={colors[color]}
    />
  </TransitionView>
);

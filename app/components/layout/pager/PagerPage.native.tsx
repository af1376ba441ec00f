/*
 * Sizes a page and hides an inert one from screen readers, with one prop for iOS and one for
 * Android.
 */
import { View } from 'react-native';

import type { PagerPageProps } from './PagerPageProps';

export const PagerPage = ({ width, height, isInert, children }: PagerPageProps) => (
  <View
    accessibilityElementsHidden={isInert}
    importantForAccessibility={isInert ? 'no-hide-descendants' : 'auto'}
    style={{ width, height }}
  >
    {children}
  </View>
);

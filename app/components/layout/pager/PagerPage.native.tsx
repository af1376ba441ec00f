import { View } from 'react-native';

import type { PagerPageProps } from './PagerPageProps';

export const PagerPage = ({ width, height, isAside, children }: PagerPageProps) => (
  <View
    accessibilityElementsHidden={isAside}
    importantForAccessibility={isAside ? 'no-hide-descendants' : 'auto'}
    style={{ width, height }}
  >
    {children}
  </View>
);

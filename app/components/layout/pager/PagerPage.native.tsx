import { View } from 'react-native';

import type { PagerPageProps } from './PagerPageProps';

export const PagerPage = ({ width, isAside, children }: PagerPageProps) => (
  <View
    accessibilityElementsHidden={isAside}
    importantForAccessibility={isAside ? 'no-hide-descendants' : 'auto'}
    style={{ width, height: '100%' }}
  >
    {children}
  </View>
);

import { useEffect } from 'react';
import { AccessibilityInfo } from 'react-native';

import type { SaidProps } from './SaidProps';

/** Tells whoever hears the screen what others see change on it, such as how many entries a search leaves. */
export const Said = ({ words }: SaidProps) => {
  useEffect(() => {
    if (words) AccessibilityInfo.announceForAccessibilityWithOptions(words, { queue: true });
  }, [words]);
  return null;
};

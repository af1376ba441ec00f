import { useEffect } from 'react';
import { AccessibilityInfo, Platform, View, type ViewProps } from 'react-native';

interface Props extends ViewProps {
  /** The whole of it, as one would read it out; nothing while there is nothing to tell. */
  words: string;
}

/** What appears by itself: screen readers say it at once, and an alert before anything else. */
export const Announced = ({ words, role, ...view }: Props) => {
  useEffect(() => {
    // The other systems read live regions by themselves.
    if (words && Platform.OS === 'ios') AccessibilityInfo.announceForAccessibility(words);
  }, [words]);
  return <View role={role} aria-live={role === 'alert' ? 'assertive' : 'polite'} {...view} />;
};

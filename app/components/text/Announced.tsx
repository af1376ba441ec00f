import { useEffect } from 'react';
import { AccessibilityInfo, Platform, View, type ViewProps } from 'react-native';

interface Props extends ViewProps {
  /** The whole of it, as one would read it out; nothing while there is nothing to tell. */
  words: string;
}

/** What appears by itself: screen readers say it at once, and an alert before anything else. */
export const Announced = ({ words, role, ...view }: Props) => {
  const isUrgent = role === 'alert';
  useEffect(() => {
    // The other systems read live regions by themselves.
    if (!words || Platform.OS !== 'ios') return;
    AccessibilityInfo.announceForAccessibilityWithOptions(words, { queue: !isUrgent });
  }, [words, isUrgent]);
  return <View role={role} aria-live={isUrgent ? 'assertive' : 'polite'} {...view} />;
};

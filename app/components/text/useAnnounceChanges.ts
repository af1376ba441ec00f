import { useEffect, useRef } from 'react';
import { AccessibilityInfo, Platform } from 'react-native';

/** The other systems read live regions by themselves. */
export const announceOnIos = (words: string, isUrgent = false): void => {
  if (!words || Platform.OS !== 'ios') return;
  AccessibilityInfo.announceForAccessibilityWithOptions(words, { queue: !isUrgent });
};

/** Has an iPhone say what changes while somebody is elsewhere on the screen, such as a total. */
export const useAnnounceChanges = (words: string): void => {
  const former = useRef(words);
  useEffect(() => {
    if (words !== former.current) announceOnIos(words);
    former.current = words;
  }, [words]);
};

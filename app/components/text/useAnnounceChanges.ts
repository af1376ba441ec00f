import { useEffect, useRef } from 'react';
import { AccessibilityInfo, Platform } from 'react-native';

/** Android and browsers announce live regions by themselves. */
export const announceOnIos = (message: string, isUrgent = false): void => {
  if (!message || Platform.OS !== 'ios') return;
  AccessibilityInfo.announceForAccessibilityWithOptions(message, { queue: !isUrgent });
};

export const useAnnounceChanges = (text: string): void => {
  const previous = useRef(text);
  useEffect(() => {
    if (text !== previous.current) announceOnIos(text);
    previous.current = text;
  }, [text]);
};

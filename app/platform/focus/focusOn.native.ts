import { AccessibilityInfo, type View } from 'react-native';

export const focusOn = (view: View | null): void => {
  if (view) AccessibilityInfo.sendAccessibilityEvent(view, 'focus');
};

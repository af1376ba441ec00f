import { AccessibilityInfo, findNodeHandle, type View } from 'react-native';

export const focusOn = (view: View | null): void => {
  const tag = findNodeHandle(view);
  if (tag !== null) AccessibilityInfo.setAccessibilityFocus(tag);
};

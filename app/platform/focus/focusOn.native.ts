/*
 * Asks the platform's accessibility service to focus a view; null is ignored.
 */
import { AccessibilityInfo, type TextInput, type View } from 'react-native';

export const focusOn = (view: View | TextInput | null): void => {
  if (view) AccessibilityInfo.sendAccessibilityEvent(view, 'focus');
};

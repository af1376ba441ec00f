import { useSafeAreaInsets } from 'react-native-safe-area-context';

/**
 * Returns the padding below scrolling content. With it, the last element can be scrolled up from
 * the device's lower edge, where presses do not work.
 */
export const useBottomPadding = (space = 24): { paddingBottom: number } => ({
  paddingBottom: space + useSafeAreaInsets().bottom,
});

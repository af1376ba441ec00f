import { useSafeAreaInsets } from 'react-native-safe-area-context';

/** Room below the last thing that scrolls: it can be moved clear of the device's lower edge, where no press reaches it. */
export const useBottomPadding = (room = 24): { paddingBottom: number } => ({
  paddingBottom: room + useSafeAreaInsets().bottom,
});

import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { useIsBusy } from '#/flows/engine/busyScreens';

interface Props {
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** What can be changed, but not while the airline has the cart. */
export const Unsaved = ({ style, children }: Props) => {
  const isBusy = useIsBusy();
  return (
    <View
      aria-busy={isBusy}
      pointerEvents={isBusy ? 'none' : 'auto'}
      style={[style, isBusy && styles.dimmed]}
    >
      {children}
    </View>
  );
};

const styles = StyleSheet.create({ dimmed: { opacity: 0.5 } });

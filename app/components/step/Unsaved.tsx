import { type ReactNode, useContext } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { colors } from '#/config/theme';
import { useIsBusy } from '#/flows/engine/busyScreens';

import { StepContext } from './StepContext';

/** Kept from touch by itself, everything below would be styled and painted anew. */
const Veil = () => <View style={styles.veil} />;

interface Props {
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** What can be changed, but not while the airline has the cart. */
export const Unsaved = ({ style, children }: Props) => {
  const isBusy = useIsBusy(useContext(StepContext)?.cartId);
  return (
    <View aria-busy={isBusy} style={style}>
      {children}
      {isBusy && <Veil />}
    </View>
  );
};

const styles = StyleSheet.create({
  veil: { ...StyleSheet.absoluteFill, backgroundColor: colors.GREY_BACKGROUND, opacity: 0.5 },
});

import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { TipsLoadingIndicator } from '#/components/booking/TipsLoadingIndicator';
import { useHasElapsed } from '#/components/page/useHasElapsed';
import { colors } from '#/config/theme';
import { useIsBusy } from '#/flows/engine/busyScreens';
import { useTopBarHeight } from '#/platform/navigation';

import type { BookingStepControl } from './useBookingStep';

interface Props {
  step: Pick<BookingStepControl, 'cartId'>;
  index: 2 | 4;
  confirmExit: () => void;
}

const SavingTips = ({ index, confirmExit }: Props) => {
  const topBarHeight = useSafeAreaInsets().top + useTopBarHeight();
  const isVisible = useHasElapsed();
  return (
    <View style={styles.whole}>
      {isVisible && (
        <>
          {/* The top bar covers these steps and has a transparent background. */}
          <View style={[styles.bar, { height: topBarHeight }]} />
          <TipsLoadingIndicator index={index} onFlowExit={confirmExit} />
        </>
      )}
    </View>
  );
};

export const SavingTipsOverlay = (props: Props) =>
  useIsBusy(props.step.cartId) && <SavingTips {...props} />;

const styles = StyleSheet.create({
  whole: { ...StyleSheet.absoluteFill, zIndex: 1 },
  bar: { backgroundColor: colors.QV_BRAND_BLUE },
});

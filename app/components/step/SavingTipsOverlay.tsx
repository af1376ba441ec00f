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
  /** Of the step that is being prepared. */
  index: 2 | 4;
  confirmExit: () => void;
}

const SavingTips = ({ index, confirmExit }: Props) => {
  const bar = useSafeAreaInsets().top + useTopBarHeight();
  const isLong = useHasElapsed();
  return (
    // Until it can be seen, it keeps from touch what lies below.
    <View style={styles.whole}>
      {isLong && (
        <>
          {/* The top bar lies over these steps and has no ground of its own. */}
          <View style={[styles.bar, { height: bar }]} />
          <TipsLoadingIndicator index={index} onFlowExit={confirmExit} />
        </>
      )}
    </View>
  );
};

/** Lies over a step of a booking while the airline saves it. What was chosen there stays below, should that fail. */
export const SavingTipsOverlay = (props: Props) =>
  useIsBusy(props.step.cartId) && <SavingTips {...props} />;

const styles = StyleSheet.create({
  whole: { ...StyleSheet.absoluteFill, zIndex: 1 },
  bar: { backgroundColor: colors.QV_BRAND_BLUE },
});

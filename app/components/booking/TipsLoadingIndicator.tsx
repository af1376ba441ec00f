import { useEffect, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { useSelector } from 'react-redux';

import { ButtonGeneral } from '#/components/controls/button-general';
import { LoadingIndicator } from '#/components/page/loading-indicator';
import { Moving } from '#/components/page/motion/Moving';
import { colors, fonts, metrics } from '#/config/theme';
import TranslateManager from '#/config/TranslateManager';
import { checkIsSignedIn } from '#/store/sessionSelectors';

export interface TipsLoadingIndicatorProps {
  /** Which step of the booking waits. */
  index: 1 | 2 | 3 | 4 | 5;
  /** Leaves the booking. It is offered to who has waited for five seconds. */
  onFlowExit?: () => unknown;
}

const PATIENCE = 5000;
const below = { opacity: 0, translateY: 16 };
const shown = { opacity: 1 };

/** Stands in place of a booking step while it loads, with a piece of advice. */
export const TipsLoadingIndicator = ({ index, onFlowExit }: TipsLoadingIndicatorProps) => {
  const reader = useSelector(checkIsSignedIn) ? 'USER' : 'GUEST';
  const [hasWaited, setHasWaited] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setHasWaited(true), PATIENCE);
    return () => clearTimeout(timer);
  }, []);
  return (
    <View style={styles.page}>
      <View style={styles.plane}>
        <LoadingIndicator />
      </View>
      <Moving from={below} to={shown} duration={300}>
        <Text role="heading" aria-level={2} style={styles.title}>
          {TranslateManager.get(`NATIVE_BOOKING_HINTS_LOADER_${reader}_TITLE_${index}`)}
        </Text>
        <Text style={styles.text}>
          {TranslateManager.get(`NATIVE_BOOKING_HINTS_LOADER_${reader}_TEXT_${index}`)}
        </Text>
      </Moving>
      <View style={styles.exit}>
        {onFlowExit && hasWaited && (
          <Moving from={{ opacity: 0 }} to={shown} duration={300}>
            <ButtonGeneral size="small" type="outline" color="QV_LIGHT_BLUE" onPress={onFlowExit}>
              {TranslateManager.get('NATIVE_BUTTON_CANCEL')}
            </ButtonGeneral>
          </Moving>
        )}
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  page: {
    flex: 1,
    justifyContent: 'center',
    padding: 24,
    backgroundColor: colors.WHITE,
  },
  plane: { height: 140 },
  title: {
    color: colors.QV_BRAND_BLUE,
    fontFamily: fonts.NEUEHAASUNICAPRO_MEDIUM,
    fontSize: metrics.fontLarge,
    textAlign: 'center',
  },
  text: {
    marginTop: 8,
    color: colors.GREY,
    fontFamily: fonts.NEUEHAASUNICAPRO_REGULAR,
    fontSize: metrics.fontSmall,
    textAlign: 'center',
  },
  exit: { height: 48, marginTop: 40, alignItems: 'center' },
});

import { StyleSheet, Text } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { LiveRegion } from '#/components/text';
import { colors, fonts, metrics } from '#/config/theme';
import TranslateManager from '#/config/TranslateManager';

export const OfflineBanner = () => {
  const { bottom } = useSafeAreaInsets();
  const message = TranslateManager.get('NATIVE_COMP_CONNECTIVITY_STATUS');
  return (
    <LiveRegion
      role="alert"
      message={message}
      style={[styles.banner, { paddingBottom: 8 + bottom }]}
    >
      <Text style={styles.message}>{message}</Text>
    </LiveRegion>
  );
};

const styles = StyleSheet.create({
  banner: { paddingTop: 8, paddingHorizontal: 16, backgroundColor: colors.QV_RED },
  message: {
    color: colors.WHITE,
    fontFamily: fonts.NEUEHAASUNICAPRO_REGULAR,
    fontSize: metrics.scale(14),
    textAlign: 'center',
  },
});

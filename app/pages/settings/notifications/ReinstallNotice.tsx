import { Image, StyleSheet, Text, View } from 'react-native';

import { colors, fonts, images, metrics } from '#/config/theme';
import TranslateManager from '#/config/TranslateManager';

/** Tells why the switch stays off; more urgently once somebody has tried it. */
export const ReinstallNotice = ({ isUrgent }: { isUrgent: boolean }) => (
  <View aria-live="polite" style={[styles.box, isUrgent && styles.urgent]}>
    <Image accessible={false} source={images.CLOUD_UPDATE_TOKEN} style={styles.picture} />
    <View style={styles.texts}>
      <Text style={styles.title}>
        {TranslateManager.get('NATIVE_NOTIFICATIONS_NO_TOKEN_TITLE')}
      </Text>
      <Text style={styles.text}>
        {TranslateManager.get('NATIVE_NOTIFICATIONS_NO_TOKEN_DESCRIPTION')}
      </Text>
    </View>
  </View>
);

const styles = StyleSheet.create({
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    padding: 12,
    borderWidth: 1,
    borderRadius: 12,
    borderColor: colors.PALE_PINK,
    backgroundColor: colors.LAVENDER_BLUSH,
  },
  urgent: { borderColor: colors.QV_RED },
  picture: { width: 32, height: 32 },
  texts: { flex: 1, gap: 2 },
  title: {
    color: colors.QV_RED,
    fontFamily: fonts.NEUEHAASUNICAPRO_MEDIUM,
    fontSize: metrics.fontSmall,
  },
  text: {
    color: colors.GREY,
    fontFamily: fonts.NEUEHAASUNICAPRO_REGULAR,
    fontSize: metrics.fontXXSmall,
  },
});

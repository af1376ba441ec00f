/*
 * Tells the user that the device has no notification token, with a picture, a title and an
 * explanation. The parent decides when it appears; `isUrgent` changes only the border colour, to
 * red.
 */
import { Image, StyleSheet, View } from 'react-native';

import { Text, useTranslations } from '#/components/text';
import { colors } from '#/config/theme';
import { images } from '#/config/theme/images';

export const ReinstallNotice = ({ isUrgent }: { isUrgent: boolean }) => {
  const t = useTranslations();
  // The live region lets a screen reader announce the notice when it appears, without cutting off
  // what it is saying. `urgent` must come last in the style array, since later styles win.
  return (
    <View aria-live="polite" style={[styles.box, isUrgent && styles.urgent]}>
      <Image accessible={false} source={images.CLOUD_UPDATE_TOKEN} style={styles.image} />
      <View style={styles.texts}>
        <Text variant="strong" tone="error">
          {t('NATIVE_NOTIFICATIONS_NO_TOKEN_TITLE')}
        </Text>
        <Text variant="caption" tone="secondary">
          {t('NATIVE_NOTIFICATIONS_NO_TOKEN_DESCRIPTION')}
        </Text>
      </View>
    </View>
  );
};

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
  image: { width: 32, height: 32 },
  texts: { flex: 1, gap: 2 },
});

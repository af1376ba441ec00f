import { StyleSheet, View } from 'react-native';

import Icon from '#/components/controls/icon/Icon';
import { Text, useTranslations } from '#/components/text';
import { colors, metrics } from '#/config/theme';

export const StatusBanner = () => {
  const t = useTranslations();
  return (
    <View style={styles.banner}>
      <View aria-hidden style={styles.circle}>
        <Icon name="NO_STOPS" color="QV_LIGHT_BLUE_ALT" size={scaled(30)} lineHeight={scaled(30)} />
        <View style={styles.clock}>
          <View style={styles.hands} />
        </View>
      </View>
      <Text style={styles.text}>
        <Text variant="strong">{t('NATIVE_CHECKIN_HELD_STATUS_BANNER_TITLE')}</Text>
        {t('NATIVE_CHECKIN_HELD_STATUS_BANNER_CONTENT')}
      </Text>
    </View>
  );
};

const scaled = metrics.getScaledRoundedValue;

const styles = StyleSheet.create({
  banner: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: scaled(84),
    padding: 12,
    borderWidth: 1,
    borderRadius: 16,
    borderColor: colors.QV_LIGHT_BLUE_ALPHA_20,
    backgroundColor: colors.QV_LIGHT_BLUE_ULTRA,
  },
  circle: {
    alignItems: 'center',
    justifyContent: 'center',
    width: scaled(44),
    height: scaled(44),
    borderRadius: scaled(22),
    backgroundColor: colors.WHITE,
  },
  clock: {
    position: 'absolute',
    right: 0,
    bottom: 0,
    width: scaled(14),
    height: scaled(14),
    borderRadius: scaled(7),
    backgroundColor: colors.QV_LIGHT_BLUE_ALT,
  },
  hands: {
    width: scaled(4),
    height: scaled(4),
    marginTop: scaled(3.5),
    marginLeft: scaled(6.5),
    borderLeftWidth: 1,
    borderBottomWidth: 1,
    borderColor: colors.WHITE,
  },
  text: { flex: 1 },
});

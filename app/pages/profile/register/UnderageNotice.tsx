import { StyleSheet, Text, View } from 'react-native';

import { IconCardAltiva } from '#/components/controls/svg-icons';
import { usePressableText } from '#/components/controls/touchable/usePressableText';
import { colors, fonts, metrics } from '#/config/theme';
import TranslateManager from '#/config/TranslateManager';

/** Sends whoever is not yet of age to the member site, where a parent helps. */
export const UnderageNotice = ({ onShowSite }: { onShowSite: () => void }) => (
  <View aria-live="polite" style={styles.box}>
    <View style={styles.head}>
      <IconCardAltiva />
      <Text style={styles.title}>{TranslateManager.get('NATIVE_UNDERAGE_USER_POPUP_TITLE')}</Text>
    </View>
    <Text style={styles.text}>
      {TranslateManager.get('NATIVE_UNDERAGE_USER_POPUP_BODY')}{' '}
      <Text {...usePressableText(onShowSite)} role="link" style={styles.link}>
        {TranslateManager.get('NATIVE_UNDERAGE_USER_POPUP_PRIMARY_BUTTON')}
      </Text>
    </Text>
  </View>
);

const scaled = metrics.getScaledRoundedValue;

const styles = StyleSheet.create({
  box: {
    gap: 8,
    marginBottom: scaled(30),
    paddingHorizontal: scaled(12),
    paddingVertical: scaled(10),
    borderWidth: 0.5,
    borderColor: '#FCDDE0',
    borderRadius: 12,
    backgroundColor: '#FBEFF0',
  },
  head: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  title: {
    flex: 1,
    color: colors.QV_BRAND_BLUE,
    fontFamily: fonts.NEUEHAASUNICAPRO_MEDIUM,
    fontSize: metrics.fontSmall,
  },
  text: {
    color: colors.GREY,
    fontFamily: fonts.NEUEHAASUNICAPRO_REGULAR,
    fontSize: metrics.fontSmall,
    lineHeight: scaled(20),
  },
  link: { color: colors.Link_Blue_A11y, textDecorationLine: 'underline' },
});

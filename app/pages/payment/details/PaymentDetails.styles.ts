import { StyleSheet } from 'react-native';

import { colors, fonts, metrics } from '#/config/theme';

const text = { fontFamily: fonts.NEUEHAASUNICAPRO_REGULAR, fontSize: metrics.fontSmall };

export const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.GREY_BACKGROUND },
  content: { gap: 12, padding: 16 },
  section: { gap: 8 },
  title: {
    color: colors.QV_BRAND_BLUE,
    fontFamily: fonts.NEUEHAASUNICAPRO_MEDIUM,
    fontSize: metrics.fontMedium,
  },
  text: { ...text, color: colors.GREY },
  card: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  picture: { width: 44, height: 28 },
  sent: { ...text, color: colors.QV_GREEN, textAlign: 'center' },
});

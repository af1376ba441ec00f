import { StyleSheet } from 'react-native';
import { colors, scaleWithFont, metrics } from '#/config/theme';

const scaled = metrics.getScaledRoundedValue;
const MIN_LABEL_WIDTH = scaleWithFont(100);

export const styles = StyleSheet.create({
  scene: { flex: 1, backgroundColor: colors.WHITE },
  formPage: { padding: metrics.padding },
  row: { flexDirection: 'row', flexWrap: 'wrap', columnGap: scaled(16) },
  half: { flex: 1, minWidth: MIN_LABEL_WIDTH },
  codeHalf: { flex: 1.4, minWidth: MIN_LABEL_WIDTH },
  heading: { marginTop: scaled(8), marginBottom: scaled(12) },
  formHeader: {
    alignItems: 'center',
    width: '100%',
    paddingVertical: scaled(25),
    marginBottom: scaled(5),
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: colors.GREY_MEDIUM,
  },
  formHeaderLogo: { width: scaled(167), height: scaled(30) },
  remove: { alignSelf: 'flex-end' },
  maskedRow: { width: scaled(180), marginHorizontal: 0, marginVertical: 5 },
  maskedDot: { width: scaled(6), height: scaled(6) },
  maskedGroup: { width: scaled(36) },
  maskedText: { fontSize: metrics.fontSmall },
});

import { StyleSheet } from 'react-native';
import { variants } from '#/components/text';
import { colors, metrics } from '#/config/theme';

const scaled = metrics.getScaledRoundedValue;

export const TAB_HEIGHT = scaled(30);
export const TAB_GAP = scaled(10);
export const BORDER = 1;

export const styles = StyleSheet.create({
  tabs: { flexDirection: 'row', flexWrap: 'wrap', columnGap: TAB_GAP, rowGap: 14 },
  tab: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    flexGrow: 1,
    flexShrink: 1,
    minHeight: TAB_HEIGHT,
    paddingVertical: 4,
    paddingHorizontal: 10,
    borderWidth: BORDER,
    borderRadius: 30,
    borderColor: colors.BLUE_SECONDARY,
    backgroundColor: colors.WHITE,
  },
  activeTab: { backgroundColor: colors.BLUE_SECONDARY },
  marker: { padding: 3, borderWidth: StyleSheet.hairlineWidth, borderRadius: 30 },
  dot: { width: 6, height: 6, borderRadius: 3 },
  text: {
    ...variants.strong,
    flexShrink: 1,
    marginLeft: scaled(10),
    color: colors.BLUE_SECONDARY,
    textAlign: 'center',
  },
  activeText: { color: colors.WHITE },
  form: { paddingBottom: scaled(25) },
  label: { marginBottom: scaled(8) },
  error: { paddingTop: 4 },
});

export const dark = StyleSheet.create({
  tab: { borderColor: colors.GREY_LIGHT },
  activeTab: { borderColor: colors.QV_BRAND_BLUE, backgroundColor: colors.QV_BRAND_BLUE },
  text: { color: colors.GREY },
  activeText: { color: colors.WHITE },
});

export const light = StyleSheet.create({
  tabs: { marginTop: scaled(20), marginBottom: scaled(10) },
  tab: {
    minHeight: 50,
    borderColor: colors.WHITE_30_ALPHA,
    backgroundColor: colors.QV_LIGHT_BLUE,
  },
  activeTab: { backgroundColor: colors.WHITE },
  text: { color: colors.WHITE },
  activeText: { color: colors.QV_LIGHT_BLUE },
});

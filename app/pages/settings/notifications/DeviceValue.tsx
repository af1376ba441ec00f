import { StyleSheet, Text } from 'react-native';

import { Touchable } from '#/components/controls/touchable';
import { colors, fonts, metrics } from '#/config/theme';
import { copyText } from '#/platform/clipboard';

interface Props {
  title: string;
  value: string;
}

/** What the notification service knows the device by. A tap copies it, for whoever helps. */
export const DeviceValue = ({ title, value }: Props) => (
  <Touchable onPress={() => copyText(value)} onPressOpacity={0.6} style={styles.box}>
    <Text style={styles.title}>{title}</Text>
    <Text style={styles.value}>{value}</Text>
  </Touchable>
);

const styles = StyleSheet.create({
  box: {
    gap: 4,
    minHeight: 44,
    padding: 12,
    borderWidth: 1,
    borderRadius: 12,
    borderColor: colors.GREY_LIGHT_EXTRA,
  },
  title: {
    color: colors.QV_DARK_BLUE,
    fontFamily: fonts.NEUEHAASUNICAPRO_MEDIUM,
    fontSize: metrics.fontXXSmall,
  },
  value: {
    color: colors.GREY,
    fontFamily: fonts.NEUEHAASUNICAPRO_MEDIUM,
    fontSize: metrics.fontXXSmall,
  },
});

import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { colors, metrics } from '#/config/theme';

interface Props {
  children: ReactNode;
  style?: StyleProp<ViewStyle>;
}

export const WhiteHeader = ({ children, style }: Props) => (
  <View style={[styles.header, style]}>{children}</View>
);

const { padding } = metrics;

const styles = StyleSheet.create({
  header: {
    gap: 8,
    marginTop: -padding,
    marginHorizontal: -padding,
    padding,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderColor: colors.GREY_LIGHT,
    backgroundColor: colors.WHITE,
  },
});

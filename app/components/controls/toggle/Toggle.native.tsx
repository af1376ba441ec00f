/*
 * Wraps React Native's Switch in the theme's colors, which follow the spread and so win over the
 * props.
 */
import { Switch } from 'react-native';

import { colors } from '#/config/theme';

import type { ToggleProps } from '.';

export const Toggle = (props: ToggleProps) => (
  <Switch
    {...props}
    ios_backgroundColor={colors.GREY_MEDIUM}
    thumbColor={colors.WHITE}
    trackColor={{ false: colors.GREY_MEDIUM, true: colors.QV_LIGHT_BLUE }}
  />
);

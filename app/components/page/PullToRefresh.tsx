import { RefreshControl, type RefreshControlProps } from 'react-native';

import { colors } from '#/config/theme';

/** The scroll view adds props of its own to its `refreshControl`, which have to be passed on. */
export const PullToRefresh = (props: RefreshControlProps) => (
  <RefreshControl colors={[colors.QV_LIGHT_BLUE]} tintColor={colors.QV_LIGHT_BLUE} {...props} />
);

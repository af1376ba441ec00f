import { RefreshControl, type RefreshControlProps } from 'react-native';

import { colors } from '#/config/theme';

/** Lets people pull a page or a list down for news. For `refreshControl`, which hands it more than is named here. */
export const PullToRefresh = (props: RefreshControlProps) => (
  <RefreshControl colors={[colors.QV_LIGHT_BLUE]} tintColor={colors.QV_LIGHT_BLUE} {...props} />
);

import { connect } from 'react-redux';

import { createGetFullUserNameSelector } from '#/store/appSelectors';
import type { RootState } from '#/store/asyncActions';
import { TrackingActions } from '#/store/tracking/TrackingActions';

import Menu from './Menu';
import { getMenuItems } from './menuItems';

const bindState = () => {
  const getFullUserName = createGetFullUserNameSelector();
  return (state: RootState) => ({
    userName: getFullUserName(state),
    menuItems: getMenuItems(state),
  });
};

export default connect(bindState, {
  trackEventScreenViews: TrackingActions.trackEventScreenViews,
})(Menu);

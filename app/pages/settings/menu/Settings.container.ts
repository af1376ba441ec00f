import { connect } from 'react-redux';

import type { RootState } from '#/store/asyncActions';

import Settings from './Settings';

export default connect(({ profile }: RootState) => ({
  isUserLogin: Boolean(profile.profileData.userToken),
}))(Settings);

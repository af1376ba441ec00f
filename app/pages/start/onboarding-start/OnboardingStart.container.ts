import { connect } from 'react-redux';

import type { RootState } from '#/reducers/rootReducer';

import { readBanners } from './banners';
import OnboardingStart from './OnboardingStart';

export default connect((state: RootState) => ({ banners: readBanners(state.banner.promos) }))(
  OnboardingStart,
);

import { connect } from 'react-redux';

import type { RootState } from '#/store/asyncActions';

import PrivacyPolicy from './PrivacyPolicy';

export default connect(({ kx, banner, language, updateVersionsApp }: RootState) => ({
  user: kx.user,
  promos: banner.promos,
  // New texts are to be drawn at once.
  bundles: language.bundles,
  updateVersionsApp,
}))(PrivacyPolicy);

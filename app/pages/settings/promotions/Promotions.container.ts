import { connect } from 'react-redux';

import type { RootState } from '#/store/asyncActions';

import Promotions from './Promotions';

export default connect(({ promotions, user }: RootState) => ({
  sliderPromotions: promotions.sliderPromotions,
  listPromotions: promotions.listPromotions,
  loadingPromos: promotions.loading,
  geoInfo: user.geoInfo,
}))(Promotions);

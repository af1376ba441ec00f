import { connect } from 'react-redux';

import type { RootState } from '#/store/asyncActions';

import Loyalty from './Loyalty';

export default connect(({ promotions }: RootState) => ({ loyaltyCards: promotions.loyalty }))(
  Loyalty,
);

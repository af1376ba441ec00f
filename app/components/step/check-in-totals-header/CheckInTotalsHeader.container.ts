import { connect } from 'react-redux';

import type { RootState } from '#/reducers/rootReducer';

import CheckInTotalsHeader from './CheckInTotalsHeader';

export default connect(
  ({ seatmap }: Pick<RootState, 'seatmap'>) => ({
    nonInfantTravelerModelList: seatmap.cart.nonInfantTravelerModelList,
  }),
  {},
)(CheckInTotalsHeader);

import { connect } from 'react-redux';

import type { RootState } from '#/reducers/rootReducer';
import { getPnrManageCartByPNR } from '#/store/manageCartSelectors';

import CheckinFooter from './CheckinFooter';

interface OwnProps {
  /** Counts from the manage cart of the reservation instead of the cart of the step. */
  isMYB?: boolean;
  pnrCode?: string;
}

export default connect(
  (state: RootState, { isMYB, pnrCode = '' }: OwnProps) => ({
    nonInfantTravelerModelList: state.seatmap.cart.nonInfantTravelerModelList,
    cart: isMYB ? getPnrManageCartByPNR(state, pnrCode) : state.shoppingCart.cartModel,
  }),
  {},
)(CheckinFooter);

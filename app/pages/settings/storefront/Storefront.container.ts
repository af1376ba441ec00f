import { connect } from 'react-redux';

import type { RootState } from '#/store/asyncActions';
import { getAvailableLanguages } from '#/store/storefronts';

import Storefront from './Storefront';

export default connect((state: RootState) => ({
  availableLanguages: getAvailableLanguages(state),
  isConnected: state.network.isConnected,
}))(Storefront);

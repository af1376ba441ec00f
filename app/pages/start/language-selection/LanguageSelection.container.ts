import { connect } from 'react-redux';

import type { RootState } from '#/reducers/rootReducer';
import { getAvailableLanguages } from '#/store/storefronts';

import LanguageSelection from './LanguageSelection';

export default connect((state: RootState) => ({
  availableLanguages: getAvailableLanguages(state),
  isConnected: state.network.isConnected,
  promos: state.banner.promos,
}))(LanguageSelection);

/*
 * Connects the travel details page to the store, passing the stored details and the country
 * content.
 */
import { connect } from 'react-redux';

import type { RootState } from '#/store/asyncActions';

import PassengerDetails from './PassengerDetails';

export default connect(({ kx, country }: RootState) => ({
  passengerDetails: kx.storedForm.passengerDetail,
  countryContent: country.countryContent,
}))(PassengerDetails);

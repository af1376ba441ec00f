import { combineReducers } from 'redux';

import airport from './airport';
import ancillary from './ancillary';
import ancillaryChubb, { travelerResidenceReducer } from './ancillaryChubb';
import attestation from './attestation';
import banner from './banner';
import boardingPass from './boardingPass';
import boardingPasses from './boardingPasses';
import booking from './booking';
import carRentals from './carRentals';
import components from './components';
import confirmation from './confirmation';
import country from './country';
import destinations from './destinations';
import email from './email';
import engagement from './engagement';
import errorHandler from './errorHandler';
import errorHandling from './errorHandling';
import flightStatus from './flightStatus';
import { form } from './form';
import formsOfPayment from './formsOfPayment';
import inbox from './inbox';
import interactStudioPromotions from './interactStudioPromotions';
import IS from './IS';
import kx from './kx/kx';
import language from './language';
import loadingViews from './loadingViews';
import manageCarts from './manageCarts';
import network from './network';
import { personalInsuranceReducer } from './personalInsurance';
import pnr from './pnr';
import { pnrDataReducer } from './pnrData';
import pnrlight from './pnrlight';
import profile from './profile';
import profileBenefits from './profileBenefits';
import promotions from './promotions';
import { recentFFNReducer } from './recentFFN';
import seatmap from './seatmap/seatmap';
import shoppingCart from './shoppingCart';
import standByList from './standByList';
import storedPassengerDetails from './storedPassengerDetails';
import storefront from './storefront';
import tripCentral from './tripCentral';
import tripsCollection from './tripsCollection';
import updateVersionsApp from './updateVersionsApp';
import upgradeList from './upgradeList';
import upsellBenefits from './upsellBenefits';
import user from './user';

/**
 * Every slice by its key, run in this order: the answer of a reservation look-up is adjusted by
 * `pnr` before `tripsCollection` stores it.
 */
export const rootReducer = combineReducers({
  IS,
  airport,
  ancillary,
  ancillaryChubb,
  attestation,
  banner,
  boardingPass,
  boardingPasses,
  booking,
  carRentals,
  components,
  confirmation,
  country,
  destinations,
  email,
  engagement,
  errorHandler,
  errorHandling,
  flightStatus,
  form,
  formsOfPayment,
  inbox,
  interactStudioPromotions,
  kx,
  language,
  loadingViews,
  manageCarts,
  network,
  personalInsurance: personalInsuranceReducer,
  pnr,
  pnrData: pnrDataReducer,
  pnrlight,
  profile,
  profileBenefits,
  promotions,
  recentFFN: recentFFNReducer,
  seatmap,
  shoppingCart,
  standByList,
  storedPassengerDetails,
  storefront,
  travelersResidence: travelerResidenceReducer,
  tripCentral,
  tripsCollection,
  updateVersionsApp,
  upgradeList,
  upsellBenefits,
  user,
});

export type RootState = ReturnType<typeof rootReducer>;

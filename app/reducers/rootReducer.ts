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
import type { FieldsReadBy, TablesOf } from './createReducer';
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
import kx, { type slices as kxSlices } from './kx/kx';
import language from './language';
import manageCarts from './manageCarts';
import network from './network';
import orders from './orders';
import pnr from './pnr';
import pnrlight from './pnrlight';
import profile from './profile';
import profileBenefits from './profileBenefits';
import promotions from './promotions';
import { recentFFNReducer } from './recentFFN';
import seatmap, { type slices as seatmapSlices } from './seatmap/seatmap';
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
const slices = {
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
  manageCarts,
  network,
  orders,
  pnr,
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
};

export const rootReducer = combineReducers(slices);

export type RootState = ReturnType<typeof rootReducer>;

type Tables = TablesOf<typeof slices> | TablesOf<typeof kxSlices> | TablesOf<typeof seatmapSlices>;

/** What the reducers read from an action of this type: whoever dispatches one has to bring it. */
export type FieldsRead<Type extends string> = FieldsReadBy<Tables, Type>;

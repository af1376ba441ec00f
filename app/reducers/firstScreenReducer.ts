/*
 * Gathers the reducers that the store needs for the first screen and combines them into one. Each
 * key of the object becomes the name of a slice in the state, so renaming a key moves its data.
 * Some keys differ from the imported names, such as `travelersResidence`, whose reducer comes from
 * the same module as `ancillaryChubb`. The object is exported beside the combined reducer, so its
 * entries can also be used on their own.
 */
import { combineReducers } from 'redux';

import airport from './airport';
import ancillaryChubb, { travelerResidenceReducer } from './ancillaryChubb';
import attestation from './attestation';
import banner from './banner';
import components from './components';
import country from './country';
import destinations from './destinations';
import email from './email';
import errorHandler from './errorHandler';
import errorHandling from './errorHandling';
import { form } from './form';
import inbox from './inbox';
import interactStudioPromotions from './interactStudioPromotions';
import IS from './IS';
import kx from './kx/kx';
import language from './language';
import network from './network';
import pnrlight from './pnrlight';
import profile from './profile';
import profileBenefits from './profileBenefits';
import promotions from './promotions';
import { recentFFNReducer } from './recentFFN';
import standByList from './standByList';
import storedPassengerDetails from './storedPassengerDetails';
import storefront from './storefront';
import tripCentral from './tripCentral';
import updateVersionsApp from './updateVersionsApp';
import upgradeList from './upgradeList';
import upsellBenefits from './upsellBenefits';
import user from './user';

/**
 * All slices except those of trips, carts and bookings, whose models are a fifth of the startup
 * code. On a fresh install the store has only these until the first screen is rendered.
 */
export const firstScreenSlices = {
  IS,
  airport,
  ancillaryChubb,
  attestation,
  banner,
  components,
  country,
  destinations,
  email,
  errorHandler,
  errorHandling,
  form,
  inbox,
  interactStudioPromotions,
  kx,
  language,
  network,
  pnrlight,
  profile,
  profileBenefits,
  promotions,
  recentFFN: recentFFNReducer,
  standByList,
  storedPassengerDetails,
  storefront,
  travelersResidence: travelerResidenceReducer,
  tripCentral,
  updateVersionsApp,
  upgradeList,
  upsellBenefits,
  user,
};

/**
 * The combined state is built from these keys alone: a slice under another name is lost when the
 * state changes. Each reducer must return a defined state when it is given undefined.
 */
export const firstScreenReducer = combineReducers(firstScreenSlices);

import account from './account.json';
import app from './app.json';
import baggage from './baggage.json';
import boardingPass from './boarding-pass.json';
import booking from './booking.json';
import cart from './cart.json';
import checkIn from './check-in.json';
import components from './components.json';
import confirmation from './confirmation.json';
import documents from './documents.json';
import extras from './extras.json';
import fares from './fares.json';
import flightStatus from './flight-status.json';
import forms from './forms.json';
import home from './home.json';
import legal from './legal.json';
import passengerInfo from './passenger-info.json';
import payment from './payment.json';
import profile from './profile.json';
import results from './results.json';
import search from './search.json';
import seats from './seats.json';
import settings from './settings.json';
import sideMenu from './side-menu.json';
import start from './start.json';
import travellers from './travellers.json';
import tripDetail from './trip-detail.json';
import trips from './trips.json';
import upgrades from './upgrades.json';
import vocabulary from './vocabulary.json';
import wallet from './wallet.json';

/** All texts of the app. Each key is in only one file. */
export default {
  ...account,
  ...app,
  ...baggage,
  ...boardingPass,
  ...booking,
  ...cart,
  ...checkIn,
  ...components,
  ...confirmation,
  ...documents,
  ...extras,
  ...fares,
  ...flightStatus,
  ...forms,
  ...home,
  ...legal,
  ...passengerInfo,
  ...payment,
  ...profile,
  ...results,
  ...search,
  ...seats,
  ...settings,
  ...sideMenu,
  ...start,
  ...travellers,
  ...tripDetail,
  ...trips,
  ...upgrades,
  ...vocabulary,
  ...wallet,
};

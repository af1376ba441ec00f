import {
  clearModifiedUserProfileAction,
  modifiedUserProfileAction,
} from '#/store/profile/profileActions';

import * as accounts from './accountActions';
import * as airports from './airportActions';
import * as boardingPasses from './boardingPassActions';
import * as booking from './bookingActions';
import * as carts from './cartActions';
import * as content from './contentActions';
import * as flights from './flightActions';
import * as lookups from './lookupActions';
import * as members from './memberActions';
import * as personalization from './personalizationActions';
import * as promotions from './promotionActions';
import * as signIn from './signInActions';

export const ApiActions = {
  ...lookups,
  ...boardingPasses,
  ...carts,
  ...signIn,
  ...accounts,
  ...members,
  modifiedUserProfileAction,
  clearModifiedUserProfileAction,
  ...flights,
  ...airports,
  ...booking,
  ...content,
  ...promotions,
  ...personalization,
};

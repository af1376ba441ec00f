import * as account from './api/account';
import * as airports from './api/airports';
import * as booking from './api/booking';
import * as carts from './api/carts';
import * as memberHeaders from './api/memberHeaders';
import * as memberRecords from './api/memberRecords';
import * as orders from './api/orders';
import * as outside from './api/partnerServices';
import * as reservations from './api/reservations';
import * as tripCentral from './api/tripCentral';

/** Every operation of the airline's API. Each sends one request and answers a model, or rejects. */
export const ApiService = {
  ...reservations,
  ...carts,
  ...booking,
  ...orders,
  ...account,
  ...memberRecords,
  ...memberHeaders,
  ...tripCentral,
  ...airports,
  ...outside,
};

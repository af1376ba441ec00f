import * as account from './api/account';
import * as airports from './api/airports';
import * as booking from './api/booking';
import * as carts from './api/carts';
import * as memberHeaders from './api/memberHeaders';
import * as memberRecords from './api/memberRecords';
import * as orders from './api/orders';
import * as partnerServices from './api/partnerServices';
import * as reservations from './api/reservations';
import * as tripCentral from './api/tripCentral';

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
  ...partnerServices,
};

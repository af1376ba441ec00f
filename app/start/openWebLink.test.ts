import { AppConfig, URLNames } from '#/config/appConfig';
import { toDate } from '#/config/dates';
import { NavigationService } from '#/config/NavigationService';
import { Navigation } from '#/platform/navigation';
import { getSearchForm } from '#/store/booking/bookingSearch';
import { createAppStore } from '#/store/createAppStore';

import { openWebLink } from './openWebLink';

const opened = jest.spyOn(NavigationService, 'showModal').mockResolvedValue('');
const switched = jest.spyOn(NavigationService, 'switchToTab').mockReturnValue();
const dispatch = jest.fn();
const host = AppConfig.getURL(URLNames.BASE_URL);

beforeEach(() => jest.clearAllMocks());

test.each([
  ['', 0],
  ['/administra-tu-viaje', 1],
  ['/reserva/vuelos', 2],
  ['/estatus-de-vuelo/?utm_source=mail', 3],
  ['/perfil', 4],
])('the page "%s" of the website opens tab %i', async (path, tabIndex) => {
  await openWebLink(host + path, dispatch);
  expect(switched).toHaveBeenCalledWith('MainStack', { tabIndex });
  expect(dispatch).not.toHaveBeenCalled();
});

test('a booking link fills in valid airports, and nothing else', async () => {
  const store = await createAppStore({ reset: true });
  await openWebLink(`${host}/reserva?origin=%3Cb%3EFREE&destination=tij`, store.dispatch);
  const { origin, destination } = getSearchForm(store.getState());
  expect([origin, destination]).toEqual([undefined, { code: 'TIJ' }]);
});

test('the link of a one-way offer searches for one flight on its day, unless that has passed', async () => {
  const store = await createAppStore({ reset: true });
  const openOffer = async (date: string) => {
    await openWebLink(`${host}/reserva?origin=MEX&destination=TIJ&date=${date}`, store.dispatch);
    return getSearchForm(store.getState());
  };
  const day = toDate().add(9, 'day').format('YYYY-MM-DD');
  expect(await openOffer(day)).toMatchObject({ flightType: 'ONE_WAY', departing: day });
  expect(await openOffer('2020-01-31')).toMatchObject({ departing: day });
});

test('a booking link does not change the search while the user has to confirm leaving a booking', async () => {
  jest.spyOn(Navigation, 'getDismissBlocker').mockReturnValueOnce('unsaved-changes');
  await openWebLink(`${host}/reserva?destination=TIJ`, dispatch);
  expect(dispatch).not.toHaveBeenCalled();
});

test('promotions and other https pages open in a modal, and http pages do not open', async () => {
  await openWebLink(`${host}/promociones`, dispatch);
  expect(opened).toHaveBeenLastCalledWith({ screen: 'PROMOTIONS' });
  const uri = 'https://www.norvane.example/perfil/';
  await openWebLink(uri, dispatch);
  expect(opened.mock.lastCall![0]).toMatchObject({ screen: 'WEB_VIEW', passProps: { uri } });
  await openWebLink('http://norvane.example/perfil', dispatch);
  expect(opened).toHaveBeenCalledTimes(2);
});

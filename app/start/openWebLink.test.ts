import { AppConfig, URLNames } from '#/config/appConfig';
import { NavigationService } from '#/config/NavigationService';
import { Navigation } from '#/platform/navigation';
import { getSearchForm } from '#/store/bookingSearch';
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
])('the page "%s" of the site is tab %i of the app', async (path, tabIndex) => {
  await openWebLink(host + path, dispatch);
  expect(switched).toHaveBeenCalledWith('MainStack', { tabIndex });
  expect(dispatch).not.toHaveBeenCalled();
});

test('the airports of an address are filled in for the search, and nothing else is', async () => {
  const store = await createAppStore(true);
  await openWebLink(`${host}/reserva?origin=%3Cb%3EFREE&destination=tij`, store.dispatch);
  const { origin, destination } = getSearchForm(store.getState());
  expect([origin, destination]).toEqual([undefined, { code: 'TIJ' }]);
});

test('whoever is asked whether to leave their booking still has its search', async () => {
  jest.spyOn(Navigation, 'getDismissBlocker').mockReturnValueOnce('begun');
  await openWebLink(`${host}/reserva?destination=TIJ`, dispatch);
  expect(dispatch).not.toHaveBeenCalled();
});

test('promotions and other pages open over the app, and nothing else does', async () => {
  await openWebLink(`${host}/promociones`, dispatch);
  expect(opened).toHaveBeenLastCalledWith({ screen: 'PROMOTIONS' });
  const uri = 'https://www.norvane.example/perfil/';
  await openWebLink(uri, dispatch);
  expect(opened.mock.lastCall![0]).toMatchObject({ screen: 'WEB_VIEW', passProps: { uri } });
  await openWebLink('http://norvane.example/perfil', dispatch);
  expect(opened).toHaveBeenCalledTimes(2);
});

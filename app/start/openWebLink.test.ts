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
])('the page "%s" of the website opens tab %i', async (path, tabIndex) => {
  await openWebLink(host + path, dispatch);
  expect(switched).toHaveBeenCalledWith('MainStack', { tabIndex });
  expect(dispatch).not.toHaveBeenCalled();
});

test('a booking link fills in valid airports, and nothing else', async () => {
  const store = await createAppStore(true);
  await openWebLink(`${host}/reserva?origin=%3Cb%3EFREE&destination=tij`, store.dispatch);
  const { origin, destination } = getSearchForm(store.getState());
  expect([origin, destination]).toEqual([undefined, { code: 'TIJ' }]);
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

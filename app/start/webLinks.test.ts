import { AppConfig, URLNames } from '#/config/appConfig';
import { NavigationService } from '#/config/NavigationService';
import { Navigation } from '#/platform/navigation';
import { change } from '#/reducers/form';
import { makeState } from '#/reducers/stateForTest';

import { followWebLink } from './webLinks';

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
  await followWebLink(host + path, dispatch);
  expect(switched).toHaveBeenCalledWith('MainStack', { tabIndex });
  expect(dispatch).not.toHaveBeenCalled();
});

test('a destination is filled in for the search', async () => {
  await followWebLink(`${host}/reserva?destination=tij`, dispatch);
  const write = jest.fn();
  dispatch.mock.lastCall[0](write, makeState);
  expect(write).toHaveBeenCalledWith(change('bookAFlight', 'destination', { code: 'TIJ' }));
});

test('whoever is asked whether to leave their booking still has its search', async () => {
  jest.spyOn(Navigation, 'getHold').mockReturnValueOnce('begun');
  await followWebLink(`${host}/reserva?destination=TIJ`, dispatch);
  expect(dispatch).not.toHaveBeenCalled();
});

test('promotions and other pages open over the app, and nothing else does', async () => {
  await followWebLink(`${host}/promociones`, dispatch);
  expect(opened).toHaveBeenLastCalledWith({ screen: 'PROMOTIONS' });
  const uri = 'https://www.norvane.example/perfil/';
  await followWebLink(uri, dispatch);
  expect(opened.mock.lastCall![0]).toMatchObject({ screen: 'WEB_VIEW', passProps: { uri } });
  await followWebLink('http://norvane.example/perfil', dispatch);
  expect(opened).toHaveBeenCalledTimes(2);
});

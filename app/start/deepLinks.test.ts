import { NavigationService } from '#/config/NavigationService';
import { clearRecordedCalls, recordedCalls } from '#/platform/external-services';

import { openDeepLink, parseDeepLink } from './deepLinks';

const opened = jest.spyOn(NavigationService, 'showModal').mockResolvedValue('');
const switched = jest.spyOn(NavigationService, 'switchToTab').mockReturnValue();
const poppedToRoot = jest.spyOn(NavigationService, 'popToRoot').mockResolvedValue();

beforeEach(() => {
  jest.clearAllMocks();
  clearRecordedCalls();
});

const openLink = async (url: string) => {
  const link = parseDeepLink(url);
  if (link) await openDeepLink(link);
};

test.each([
  ['norvane://profile', 4],
  ['norvane://my_trips/K7TQ2M', 1],
  ['home', 0],
])('%s opens tab %i', async (url, tabIndex) => {
  await openLink(url);
  expect(switched).toHaveBeenCalledWith('MainStack', { tabIndex });
  expect(opened).not.toHaveBeenCalled();
});

test('a link to a trip closes the page of another trip first', async () => {
  await openLink('norvane://my_trips/K7TQ2M');
  expect(poppedToRoot).toHaveBeenCalledWith('MY_TRIPS_TAB_BAR');
});

test('opens promotions and https pages over the app', async () => {
  await openLink('norvane://promotions');
  expect(opened).toHaveBeenLastCalledWith({ screen: 'PROMOTIONS' });
  const uri = 'https://www.norvane.example/a/b?uri=c';
  await openLink(`norvane://web_view/?uri=${uri}`);
  expect(opened).toHaveBeenLastCalledWith({
    screen: 'WEB_VIEW',
    title: 'norvane.example',
    passProps: { uri },
  });
});

test.each([
  'javascript:alert(1)',
  'file:///etc/passwd',
  'http://www.norvane.example',
  'http://10.evil.example',
  'data:,x',
  '',
])('never opens the URL "%s" inside the app', async (uri) => {
  await openLink(`norvane://web_view/?uri=${uri}`);
  expect(opened).not.toHaveBeenCalled();
});

test.each(['norvane://nothing/x', 'norvane://toString'])(
  'reports the unknown link %s',
  async (url) => {
    await openLink(url);
    expect(opened).not.toHaveBeenCalled();
    expect(recordedCalls('crashReports')[0]?.arguments).toEqual([
      `Unable to deep link with: ${url.slice('norvane://'.length)}`,
      'deep_link',
    ]);
  },
);

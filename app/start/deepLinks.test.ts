import { NavigationService } from '#/config/NavigationService';
import { clearRecordedCalls, recordedCalls } from '#/platform/external-services';

import { openDeepLink, parseDeepLink } from './deepLinks';

const opened = jest.spyOn(NavigationService, 'showModal').mockResolvedValue('');
const switched = jest.spyOn(NavigationService, 'switchToTab').mockReturnValue();
const uncovered = jest.spyOn(NavigationService, 'popToRoot').mockResolvedValue();

beforeEach(() => {
  jest.clearAllMocks();
  clearRecordedCalls();
});

const follow = async (url: string) => {
  const link = parseDeepLink(url);
  if (link) await openDeepLink(link);
};

test.each([
  ['norvane://profile', 4],
  ['norvane://my_trips/K7TQ2M', 1],
  ['home', 0],
])('%s leads to tab %i', async (url, tabIndex) => {
  await follow(url);
  expect(switched).toHaveBeenCalledWith('MainStack', { tabIndex });
  expect(opened).not.toHaveBeenCalled();
});

test('a trip opens although the page of another one covers the list', async () => {
  await follow('norvane://my_trips/K7TQ2M');
  expect(uncovered).toHaveBeenCalledWith('MY_TRIPS_TAB_BAR');
});

test('opens promotions and https pages over the app', async () => {
  await follow('norvane://promotions');
  expect(opened).toHaveBeenLastCalledWith({ screen: 'PROMOTIONS' });
  const uri = 'https://www.norvane.example/a/b?uri=c';
  await follow(`norvane://web_view/?uri=${uri}`);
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
])('never opens the address "%s" inside the app', async (uri) => {
  await follow(`norvane://web_view/?uri=${uri}`);
  expect(opened).not.toHaveBeenCalled();
});

test.each(['norvane://nothing/x', 'norvane://toString'])(
  'reports the unknown link %s',
  async (url) => {
    await follow(url);
    expect(opened).not.toHaveBeenCalled();
    expect(recordedCalls('crashReports')[0]?.arguments).toEqual([
      `Unable to deep link with: ${url.slice('norvane://'.length)}`,
      'deep_link',
    ]);
  },
);

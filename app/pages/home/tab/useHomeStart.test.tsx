import { AppState } from 'react-native';

import { renderPage } from '#/components/page/pageTestUtils';
import { ApiService } from '#/services/ApiService';

import { useHomeStart } from './useHomeStart';

const Home = () => {
  useHomeStart();
  return null;
};

test('reports an installation once, even if the prompt about tracking interrupts the app', async () => {
  const addListener = jest.spyOn(AppState, 'addEventListener');
  const report = jest.spyOn(ApiService, 'triggerFloodlight').mockReturnValue(new Promise(() => {}));
  await renderPage(Home);
  for (const [event, listener] of addListener.mock.calls) {
    if (event === 'change') listener('active');
  }
  expect(report).toHaveBeenCalledTimes(1);
});

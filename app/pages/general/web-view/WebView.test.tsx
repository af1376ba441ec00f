import { render } from '@testing-library/react-native';

import { emitAppearances } from '#/platform/navigation/events';
import { ScreenIdContext } from '#/platform/navigation/hooks';
import type { WebPageProps } from '#/platform/web-page';

import WebView from './WebView';

const mockPage = jest.fn((_props: WebPageProps) => null);
jest.mock('#/platform/web-page', () => ({
  canRefuseEmbedding: false,
  WebPage: (props: WebPageProps) => mockPage(props),
}));

beforeEach(() => mockPage.mockClear());

test.each([
  ['https://norvane.example/es?b=2&a=1#legal', 'https://norvane.example/es?b=2&a=1&mtt=ios#legal'],
  ['https://norvane.example/?mtt=web&a=1', 'https://norvane.example/?mtt=ios&a=1'],
  ['https://norvane.example', 'https://norvane.example/?mtt=ios'],
])('adds the platform to the URL %s', (uri, expectedUrl) => {
  render(<WebView componentId="page" uri={uri} />);
  expect(mockPage.mock.lastCall![0].uri).toBe(expectedUrl);
});

test.each([
  undefined,
  '',
  'no address',
  'javascript:alert(1)',
  'file:///etc/hosts',
  'data:text/html,',
])('loads nothing for %s', (uri) => {
  render(<WebView componentId="page" uri={uri} />);
  expect(mockPage).not.toHaveBeenCalled();
});

test('calls onClose each time that the page is covered or closed', async () => {
  const onClose = jest.fn();
  const page = { componentId: 'page', componentName: 'WEB_VIEW' };
  render(
    <ScreenIdContext value="page">
      <WebView componentId="page" uri="https://norvane.example" onClose={onClose} />
    </ScreenIdContext>,
  );
  for (const shown of [[page], [], [page], []]) emitAppearances(shown);
  expect(onClose).toHaveBeenCalledTimes(2);
});

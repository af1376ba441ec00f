import { fireEvent, render, screen } from '@testing-library/react-native';
import { Component as MockComponent } from 'react';
import { Linking, View as MockView } from 'react-native';

import { isBackPressHandled } from '#/platform/navigation/events';

import { WebPage } from '.';

const mockGoBack = jest.fn();
jest.mock('react-native-webview', () => ({
  WebView: class extends MockComponent {
    goBack = mockGoBack;
    override render = () => <MockView {...this.props} />;
  },
}));

test('a link to a telephone number calls, and the page stays', () => {
  const open = jest.spyOn(Linking, 'openURL').mockResolvedValue(true);
  render(<WebPage uri="https://norvane.example/" />);
  const follow = (url: string) => fireEvent(screen.root, 'shouldStartLoadWithRequest', { url });
  expect(follow('https://norvane.example/es')).toBe(true);
  expect(follow('tel:+525551334000')).toBe(false);
  expect(open.mock.calls).toEqual([['tel:+525551334000']]);
});

test('Back leads through the pages that somebody has seen, and then out of them', () => {
  render(<WebPage uri="https://norvane.example/" />);
  expect(isBackPressHandled()).toBe(false);
  fireEvent(screen.root, 'navigationStateChange', { canGoBack: true });
  expect(isBackPressHandled()).toBe(true);
  expect(mockGoBack).toHaveBeenCalledTimes(1);
  fireEvent(screen.root, 'navigationStateChange', { canGoBack: false });
  expect(isBackPressHandled()).toBe(false);
});

test('a page that the phone has ended counts as failed, so that it can be opened again', () => {
  const onFail = jest.fn();
  render(<WebPage uri="https://norvane.example/" onFail={onFail} />);
  fireEvent(screen.root, 'contentProcessDidTerminate');
  fireEvent(screen.root, 'renderProcessGone');
  expect(onFail).toHaveBeenCalledTimes(2);
});

/*
 * Renders `WebPage` with a mocked web view and fires the web view's events by hand, so no page is
 * loaded. The cases cover where links open, how Back moves through the page's history, and what
 * happens when the system ends the page's process.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { Component as MockComponent } from 'react';
import { Linking, View as MockView } from 'react-native';

import { isBackPressHandled } from '#/platform/navigation/events';

import { WebPage } from '.';

const mockGoBack = jest.fn();
// A class, because `WebPage` calls `goBack` through a ref. It passes its props to a plain view,
// where `fireEvent` finds the handlers. Jest lets this factory use outer variables only if their
// names start with `mock`.
jest.mock('react-native-webview', () => ({
  WebView: class extends MockComponent {
    goBack = mockGoBack;
    override render = () => <MockView {...this.props} />;
  },
}));

const approval = 'scheme=bank;package=example.bank';
const fallback = `S.browser_fallback_url=${encodeURIComponent('https://bank.example/app')}`;

// The same `data:` link loads in a frame but not as a page. An intent link opens as its scheme and
// path, or as its fallback address if the scheme is `javascript`.
test.each<[string, { isLoaded: boolean; isInFrame?: boolean; opened?: string }]>([
  ['https://norvane.example/es', { isLoaded: true }],
  ['data:text/html,captcha', { isLoaded: true, isInFrame: true }],
  ['data:text/html,captcha', { isLoaded: false }],
  ['javascript:alert(1)', { isLoaded: false }],
  ['tel:+525501004000', { isLoaded: false, opened: 'tel:+525501004000' }],
  ['bank://approve?id=7', { isLoaded: false, opened: 'bank://approve?id=7' }],
  [
    `intent://approve?id=7#Intent;${approval};end`,
    { isLoaded: false, opened: 'bank://approve?id=7' },
  ],
  [
    `intent:#Intent;scheme=javascript;${fallback};end`,
    { isLoaded: false, opened: 'https://bank.example/app' },
  ],
])(
  'the link %s opens in the page, in another app, or not at all',
  (url, { isLoaded, isInFrame = false, opened }) => {
    // The spy outlives a case, so the calls of earlier ones must be cleared.
    const open = jest.spyOn(Linking, 'openURL').mockClear().mockResolvedValue(true);
    render(<WebPage uri="https://norvane.example/" />);
    const request = { url, isTopFrame: !isInFrame };
    // `fireEvent` returns what the handler returned.
    expect(fireEvent(screen.root, 'shouldStartLoadWithRequest', request)).toBe(isLoaded);
    expect(open.mock.calls.flat()).toEqual(opened ? [opened] : []);
  },
);

test('Back goes through the visited pages first', () => {
  render(<WebPage uri="https://norvane.example/" />);
  expect(isBackPressHandled()).toBe(false);
  fireEvent(screen.root, 'navigationStateChange', { canGoBack: true });
  expect(isBackPressHandled()).toBe(true);
  // `isBackPressHandled` runs the handlers itself. The first call, without history, must not have
  // gone back.
  expect(mockGoBack).toHaveBeenCalledTimes(1);
  fireEvent(screen.root, 'navigationStateChange', { canGoBack: false });
  expect(isBackPressHandled()).toBe(false);
});

test('a page that the system has terminated counts as failed, so that the user can reload it', () => {
  const onFail = jest.fn();
  render(<WebPage uri="https://norvane.example/" onFail={onFail} />);
  fireEvent(screen.root, 'contentProcessDidTerminate');
  fireEvent(screen.root, 'renderProcessGone');
  expect(onFail).toHaveBeenCalledTimes(2);
});

import { fireEvent, render, screen } from '@testing-library/react-native';
import { Linking } from 'react-native';

import { WebPage } from '.';

jest.mock('react-native-webview', () => ({ WebView: 'WebView' }));

test('a link to a telephone number calls, and the page stays', () => {
  const open = jest.spyOn(Linking, 'openURL').mockResolvedValue(true);
  render(<WebPage uri="https://norvane.example/" />);
  const follow = (url: string) => fireEvent(screen.root, 'shouldStartLoadWithRequest', { url });
  expect(follow('https://norvane.example/es')).toBe(true);
  expect(follow('tel:+525551334000')).toBe(false);
  expect(open.mock.calls).toEqual([['tel:+525551334000']]);
});

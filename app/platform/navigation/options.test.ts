import { type ScreenOptions, getStatusBarStyle } from './options';

const bar = (color: string) => ({ background: { color } });

test.each<[ScreenOptions, string]>([
  [{ statusBar: { backgroundColor: '#0B6BBF' }, topBar: bar('#0B6BBF') }, 'light'],
  [{ statusBar: { backgroundColor: '#FFFFFF' }, topBar: bar('#FFFFFF') }, 'dark'],
  [{ statusBar: { backgroundColor: 'transparent' }, topBar: bar('#E6F1FB') }, 'dark'],
  [{ statusBar: { drawBehind: true }, topBar: { visible: false, ...bar('#FFFFFF') } }, 'light'],
  [{ statusBar: { drawBehind: true, style: 'dark' }, topBar: { visible: false } }, 'dark'],
  [{}, 'light'],
])('the status bar is readable over %j with the %s style', (options, style) => {
  expect(getStatusBarStyle(options)).toBe(style);
});

/*
 * Checks which buttons a warning offers and which ways out an overlay accepts. The warning cases
 * press each visible button and count the calls, while the other two tests render an overlay and
 * try back, backdrop and close button in turn. The overlays stay open throughout, because the
 * mocked `onPress` never changes `visible`.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { Modal, Platform } from 'react-native';

import { renderPage } from '#/components/page/pageTestUtils';
import { Navigation } from '#/platform/navigation';

import OverlayBigHeaderModalWrapper from '../overlay-big-header-modal-wrapper/OverlayBigHeaderModalWrapper';
import OverlayModalWrapper from '../overlay-modal-wrapper/OverlayModalWrapper';
import { OverlayWarning, type OverlayWarningProps } from '../OverlayWarning';

beforeEach(() => void jest.replaceProperty(Platform, 'OS', 'android'));

/**
 * Presses Android's back button, which the modal receives, and the browser's, which `Navigation`
 * receives.
 */
const pressBack = () => {
  fireEvent(screen.UNSAFE_getByType(Modal), 'requestClose');
  // True means that the back action was handled. This holds even for the plain overlay, which
  // takes the press without closing.
  expect(Navigation.goBack()).toBe(true);
};
/**
 * The backdrop is hidden from accessibility, so the query finds it only with
 * `includeHiddenElements`.
 */
const pressBackdrop = () =>
  fireEvent.press(screen.getByTestId('overlay-ground', { includeHiddenElements: true }));

// Each row gives a name, the props that differ from the base warning, and the expected labels from
// top to bottom.
test.each<[string, Partial<OverlayWarningProps>, string[]]>([
  ['both', {}, ['Change', 'Keep']],
  ['the second as a link too', { isShowWhite: true }, ['Keep', 'Change', 'Keep']],
  ['with a picture, the main one alone', { haveSeat: true }, ['Change']],
  ['with a picture and a link', { haveSeat: true, isShowWhite: true }, ['Keep', 'Change']],
  ['no second button', { buttonWhite: undefined }, ['Change']],
])('a warning shows its buttons: %s', async (_name, props, labels) => {
  const change = jest.fn();
  const keep = jest.fn();
  await renderPage(OverlayWarning, {
    visible: true,
    title: 'Seat taken',
    buttonRed: 'Change',
    actionRedButton: change,
    buttonWhite: 'Keep',
    actionWhiteButton: keep,
    ...props,
  });
  const buttons = screen.getAllByRole('button');
  expect(buttons).toHaveLength(labels.length);
  buttons.forEach((button, index) => {
    expect(button).toHaveTextContent(labels[index] ?? '');
    fireEvent.press(button);
  });
  expect(change).toHaveBeenCalledTimes(1);
  // Every expected label except the single "Change" is "Keep". For Keep, Change, Keep this gives
  // two calls, and for Change alone none.
  expect(keep).toHaveBeenCalledTimes(labels.length - 1);
});

test('a plain overlay closes by its close button and its backdrop, not by the back button', () => {
  const onPress = jest.fn();
  render(<OverlayModalWrapper visible title="Bags" onPress={onPress} />);
  pressBack();
  expect(onPress).not.toHaveBeenCalled();
  pressBackdrop();
  // `getByRole` fails on more than one match, so this also shows that the close button is the only
  // button exposed.
  fireEvent.press(screen.getByRole('button'));
  expect(onPress).toHaveBeenCalledTimes(2);
});

test('a dialog with a big header also closes by the back button, and only its parent hides it', () => {
  const onPress = jest.fn();
  render(<OverlayBigHeaderModalWrapper visible title="Session" onPress={onPress} />);
  pressBack();
  pressBackdrop();
  fireEvent.press(screen.getByRole('button'));
  // Two calls come from `pressBack`, which goes back in two ways, one from the backdrop and one
  // from the close button.
  expect(onPress).toHaveBeenCalledTimes(4);
  expect(screen.getByText('Session')).toBeTruthy();
});

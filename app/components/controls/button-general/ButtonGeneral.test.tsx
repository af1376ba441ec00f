import { fireEvent, render, screen } from '@testing-library/react-native';

import { showNoInternetMessage } from '#/config/showNoInternetMessage';
import { showDialog } from '#/platform/dialog';

import { BareButtonGeneral } from './ButtonGeneral';
import { type ButtonStyleProps, getButtonColors } from './getButtonColors';

jest.mock('#/platform/dialog', () => ({ showDialog: jest.fn() }));

afterEach(() => jest.clearAllMocks());

test.each<[string, ButtonStyleProps, [border: string, fill: string, label: string]]>([
  ['solid', {}, ['QV_RED', 'QV_RED', 'WHITE']],
  ['solid white', { color: 'WHITE' }, ['WHITE', 'WHITE', 'GREY']],
  ['solid yellow', { color: 'QV_YELLOW' }, ['QV_YELLOW', 'QV_YELLOW', 'QV_RED']],
  [
    'outline with its own border',
    { type: 'outline', color: 'QV_LIGHT_BLUE', borderColor: 'GREY' },
    ['GREY', 'TRANSPARENT', 'QV_LIGHT_BLUE'],
  ],
  ['disabled outline', { type: 'outline', disabled: true }, ['GREY_LIGHT', 'GREY_LIGHT', 'GREY']],
  [
    'disabled with a label color',
    { disabled: true, textColor: 'QV_BRAND_BLUE' },
    ['GREY_LIGHT', 'GREY_LIGHT', 'QV_BRAND_BLUE'],
  ],
  [
    'disabled and transparent',
    { disabled: true, disabledTransparency: true },
    ['QV_RED', 'QV_RED', 'WHITE'],
  ],
  [
    'disabled with both borders',
    { disabled: true, disabledWhiteBorder: true, disabledLightBlueBorder: true, textColor: 'GREY' },
    ['QV_LIGHT_BLUE', 'TRANSPARENT', 'QV_LIGHT_BLUE'],
  ],
  ['on a blue background', { disabledBlueBG: true }, ['TRANSPARENT', 'TRANSPARENT', 'WHITE']],
])('uses the colors of a button that is %s', (_name, styleProps, [border, fill, label]) => {
  expect(getButtonColors(styleProps)).toEqual({ border, fill, label });
});

test('a press shows a message instead of calling onPress if the button needs a connection and there is none', () => {
  const onPress = jest.fn();
  const button = (requireInternet: boolean, network: { isConnected?: boolean }) => (
    <BareButtonGeneral requireInternet={requireInternet} network={network} onPress={onPress}>
      Book
    </BareButtonGeneral>
  );
  const { rerender } = render(button(false, {}));
  fireEvent.press(screen.getByRole('button', { name: 'Book' }));
  expect(onPress).toHaveBeenCalledTimes(1);

  rerender(button(true, {}));
  fireEvent.press(screen.getByRole('button', { name: 'Book' }));
  expect(onPress).toHaveBeenCalledTimes(1);
  expect(showDialog).toHaveBeenCalledTimes(1);
});

test('the promise of the offline message resolves when the user closes the message', async () => {
  const onResolved = jest.fn();
  const notice = showNoInternetMessage().then(onResolved);
  await Promise.resolve();
  expect(onResolved).not.toHaveBeenCalled();
  jest.mocked(showDialog).mock.calls[0]?.[0].buttons[0]?.onPress?.();
  await notice;
  expect(onResolved).toHaveBeenCalled();
});

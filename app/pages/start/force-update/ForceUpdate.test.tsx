import { fireEvent, render, screen } from '@testing-library/react-native';

import { NavigationService } from '#/config/NavigationService';
import TranslateManager from '#/config/TranslateManager';
import { Navigation } from '#/platform/navigation';
import type { UpdateModalTexts } from '#/reducers/updateVersionsApp';

import ForceUpdate from './ForceUpdate';

// A key stands for its words.
TranslateManager.getInstance().setStore({
  getState: () => ({ language: { language: 'es', bundles: {} } }),
});

const dismiss = jest.spyOn(NavigationService, 'dismissModal').mockResolvedValue();
const dispatch = jest.fn();

beforeEach(() => jest.clearAllMocks());

const open = (required: boolean, versions: UpdateModalTexts = {}) =>
  render(
    <ForceUpdate
      componentId="update"
      dispatch={dispatch}
      newVersion="2.0.0"
      required={required}
      updateVersionsApp={{ loading: false, versions }}
    />,
  );

const later = () => screen.queryByText('NATIVE_FORCE_UPDATE_MODAL_UPDATE_LATER');
const cross = () => screen.queryByRole('button', { name: 'NATIVE_BUTTON_CLOSE' });

test.each([
  ['required', true, {}, false, false],
  ['required, but later allowed', true, { forceUpdateLater: 'true' }, false, true],
  ['required, and later forbidden', true, { forceUpdateLater: 'false' }, false, false],
  ['offered', false, {}, true, true],
])('an update that is %s', (_case, required, versions, hasCross, hasLater) => {
  open(required, versions);
  expect(screen.getByText('V2.0.0')).toBeOnTheScreen();
  expect([cross() !== null, later() !== null]).toEqual([hasCross, hasLater]);
  expect(Navigation.goBack()).toBe(true);
  expect(dismiss).not.toHaveBeenCalled();
});

test.each([
  ['cross leaves the offer for the next screen that makes it', cross, []],
  ['link withdraws it for this run', later, ['SHOW_MODAL', 'IS_REQUIRED']],
])('the %s', (_what, find, types) => {
  open(false);
  fireEvent.press(find()!);
  expect(dispatch.mock.calls.map(([{ type }]) => type)).toEqual(types);
  expect(dismiss).toHaveBeenCalledTimes(1);
});

test('shows the news only when every item has its words', () => {
  const complete = { title: 'Mapas', description: 'Del aeropuerto' };
  open(false, { news: [complete] });
  expect(screen.getByText('Mapas')).toBeOnTheScreen();
  expect(screen.getByText('NATIVE_FORCE_UPDATE_MODAL_SUBTITLE_WITH_LIST')).toBeOnTheScreen();

  open(false, { news: [complete, { title: 'Asientos', description: null }] });
  expect(screen.queryByText('Mapas')).toBeNull();
  expect(screen.getByText('NATIVE_MODAL_FORCE_FEATURE_TITLE_ONE')).toBeOnTheScreen();
});

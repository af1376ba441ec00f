/*
 * Renders the update screen with a mocked `dispatch` and a spied `dismissModal`, then checks which
 * buttons it offers, what each does to the store, and when the release notes give way to the
 * built-in features. Since texts appear as their keys, the queries look for keys, except where a
 * test passes its own notes.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';

import { NavigationService } from '#/config/NavigationService';
import TranslateManager from '#/config/TranslateManager';
import { Navigation } from '#/platform/navigation';
import type { UpdateModalTexts } from '#/reducers/updateVersionsApp';

import ForceUpdate from './ForceUpdate';

// Without translations, each text is its key.
TranslateManager.getInstance().setStore({
  getState: () => ({ language: { language: 'es', bundles: {} } }),
});

/**
 * Resolves at once, so closing is recorded without real navigation.
 */
const dismiss = jest.spyOn(NavigationService, 'dismissModal').mockResolvedValue();
const dispatch = jest.fn();

// Clears the recorded calls but keeps the resolved value of `dismiss`, which each test relies on.
beforeEach(() => jest.clearAllMocks());

const renderUpdate = (required: boolean, versions: UpdateModalTexts = {}) =>
  render(
    <ForceUpdate
      componentId="update"
      dispatch={dispatch}
      newVersion="2.0.0"
      required={required}
      updateVersionsApp={{ loading: false, versions }}
    />,
  );

/**
 * `queryBy` returns null for a missing button, where `getBy` would throw before the comparison.
 */
const getLaterButton = () => screen.queryByText('NATIVE_FORCE_UPDATE_MODAL_UPDATE_LATER');
const getCloseButton = () => screen.queryByRole('button', { name: 'NATIVE_BUTTON_CLOSE' });

// Columns: case name, `required`, texts from the service, cross expected, later button expected.
// The second row is the odd one: it may be postponed, yet has no cross.
test.each([
  ['required', true, {}, false, false],
  ['required, but can be postponed', true, { forceUpdateLater: 'true' }, false, true],
  ['required, and cannot be postponed', true, { forceUpdateLater: 'false' }, false, false],
  ['optional', false, {}, true, true],
])(
  'shows the right buttons for an update that is %s',
  (_case, required, versions, hasCloseButton, hasLaterButton) => {
    renderUpdate(required, versions);
    expect(screen.getByText('V2.0.0')).toBeOnTheScreen();
    expect([getCloseButton() !== null, getLaterButton() !== null]).toEqual([
      hasCloseButton,
      hasLaterButton,
    ]);
    // True means that the back press was handled; the next line proves that the screen stayed open
    // all the same.
    expect(Navigation.goBack()).toBe(true);
    expect(dismiss).not.toHaveBeenCalled();
  },
);

// The table holds the query functions, not their results, because nothing is rendered yet when it
// is built.
test.each([
  ['close button keeps the offer for the next screen that shows it', getCloseButton, []],
  [
    'later button withdraws the offer until the next start',
    getLaterButton,
    ['SHOW_MODAL', 'IS_REQUIRED'],
  ],
])('the %s', (_case, find, types) => {
  renderUpdate(false);
  fireEvent.press(find()!);
  // Compares order too: the later button must dispatch SHOW_MODAL before IS_REQUIRED, and the
  // cross must dispatch nothing.
  expect(dispatch.mock.calls.map(([{ type }]) => type)).toEqual(types);
  expect(dismiss).toHaveBeenCalledTimes(1);
});

test('shows the release notes only if each one has a title and a description', () => {
  const complete = { title: 'Mapas', description: 'Del aeropuerto' };
  renderUpdate(false, { news: [complete] });
  expect(screen.getByText('Mapas')).toBeOnTheScreen();
  expect(screen.getByText('NATIVE_FORCE_UPDATE_MODAL_SUBTITLE_WITH_LIST')).toBeOnTheScreen();

  // One null description spoils the list, so even the complete note disappears and the first
  // built-in feature shows. `screen` now refers to this second render.
  renderUpdate(false, { news: [complete, { title: 'Asientos', description: null }] });
  expect(screen.queryByText('Mapas')).toBeNull();
  expect(screen.getByText('NATIVE_MODAL_FORCE_FEATURE_TITLE_ONE')).toBeOnTheScreen();
});

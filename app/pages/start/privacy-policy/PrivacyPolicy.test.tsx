import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';

import { NavigationService } from '#/config/NavigationService';
import { ActionTypes, type AppStore } from '#/store/asyncActions';
import { setSeenTutorial } from '#/store/appActions';
import { checkNewPrivacyPolicy } from '#/store/appSelectors';
import { createAppStore } from '#/store/createAppStore';

import PrivacyPolicy from './PrivacyPolicy';

const dismissModal = jest.spyOn(NavigationService, 'dismissModal').mockResolvedValue();
const resetTo = jest.spyOn(NavigationService, 'resetTo').mockResolvedValue();
const onComplete = jest.fn();
let store: AppStore;

beforeEach(async () => {
  jest.clearAllMocks();
  store = await createAppStore({ reset: true });
});

const renderNotice = (mode: object = {}, storefront = 'mx') => {
  const props = {
    componentId: 'notice',
    dispatch: store.dispatch,
    storefront,
    onComplete,
    ...mode,
  };
  render(
    <Provider store={store}>
      <PrivacyPolicy {...props} />
    </Provider>,
  );
};

const loadBanners = () =>
  act(() =>
    store.dispatch({
      type: ActionTypes.RETRIEVE_BANNERS_ONBOARDING.SUCCESS,
      result: { promos: [{ title: 'Hola' }] },
    }),
  );

const accept = async () => {
  for (const consent of screen.getAllByRole('checkbox')) fireEvent.press(consent);
  await act(async () => fireEvent.press(screen.getByRole('button')));
};

test('the user can accept only with both consents', () => {
  renderNotice();
  const [privacy, terms] = screen.getAllByRole('checkbox');
  const isEnabled = () => screen.queryByRole('button', { disabled: false }) !== null;
  fireEvent.press(privacy!);
  expect(isEnabled()).toBe(false);
  fireEvent.press(terms!);
  expect(isEnabled()).toBe(true);
});

test.each([
  ['us', /TSA/],
  ['eu', /Ciudad de México|Mexico City/],
])('the market %s has its own notice', (storefront, text) => {
  renderNotice({}, storefront);
  expect(screen.getAllByText(text).length).toBeGreaterThan(0);
});

describe.each`
  mode             | props                           | banners  | completes | closes   | welcomes
  ${'first start'} | ${{ isModal: true }}            | ${true}  | ${1}      | ${true}  | ${false}
  ${'first start'} | ${{ isModal: true }}            | ${false} | ${1}      | ${true}  | ${false}
  ${'tabs'}        | ${{ tabBasedAppStarted: true }} | ${true}  | ${1}      | ${true}  | ${false}
  ${'later start'} | ${{}}                           | ${true}  | ${0}      | ${false} | ${true}
  ${'later start'} | ${{}}                           | ${false} | ${1}      | ${false} | ${false}
`('accepted from $mode, banners $banners', ({ props, banners, completes, closes, welcomes }) => {
  test('continues, and does not ask again', async () => {
    if (banners) loadBanners();
    renderNotice(props);
    await accept();
    expect(checkNewPrivacyPolicy(store.getState())).toBe(false);
    expect(store.getState().kx.user.tutorialVideoPaused).toBe(false);
    expect(onComplete).toHaveBeenCalledTimes(completes);
    expect(dismissModal).toHaveBeenCalledTimes(closes ? 1 : 0);
    expect(resetTo).toHaveBeenCalledTimes(welcomes ? 1 : 0);
  });
});

test('the welcome continues the start, and appears only once', async () => {
  loadBanners();
  renderNotice();
  await accept();
  const { passProps } = resetTo.mock.lastCall![1];
  (passProps as { onComplete: (page?: string) => void }).onComplete('NATIVE_PROFILE');
  expect(onComplete).toHaveBeenCalledWith('NATIVE_PROFILE');

  screen.unmount();
  store.dispatch(setSeenTutorial(true));
  renderNotice();
  await accept();
  expect(onComplete).toHaveBeenCalledTimes(2);
  expect(resetTo).toHaveBeenCalledTimes(1);
});

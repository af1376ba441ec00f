import { Keyboard, Platform } from 'react-native';
import { Provider } from 'react-redux';

import { startTracking } from '#/analytics/startTracking';
import { checkNewPrivacyPolicy } from '#/store/appSelectors';
import { completeStore } from '#/store/completeStore';
import { createAppStore } from '#/store/createAppStore';
import { deepLink } from '#/store/pageActions';
import type { RootState } from '#/store/asyncActions';
import { TrackingActions } from '#/store/tracking/TrackingActions';
import { deferIdleUntil, waitForPaint, waitForIdle } from '#/platform/idle';
import { queueDeepLinks } from '#/platform/links';
import { Navigation } from '#/platform/navigation';
import { isWebUrl } from '#/platform/open-url';
import { CAN_HAVE_OTHER_TABS, onTabMessage } from '#/platform/other-tabs';

import { STORE_CREATION_FAILED } from '#/config/appConfig';
import { startupDelays } from '#/config/startupDelays';
import { goToWebview } from '#/config/goToWebview';
import { retryWithBackoff } from '#/config/retryWithBackoff';
import { showMainRoot } from '#/config/showMainRoot';
import { NavigationService } from '#/config/NavigationService';
import { recordNonFatalError } from '#/config/recordNonFatalError';
import { ScreenNames, StandaloneScreenNames } from '#/config/ScreenNames';
import type { ScreenToOpen } from '#/config/ScreenProps';
import { MAIN_STACK, TabIndex, tabs } from '#/config/tabs';
import { loadFonts } from '#/config/theme/loadFonts';
import TranslateManager from '#/config/TranslateManager';
import { configureScreens, preloadFirstScreens, preloadScreens } from './configureScreens';
import { type DeepLink, openDeepLink, parseDeepLink } from './deepLinks';
import { setHostDefaults } from './hostDefaults';
import { waitForNextScreen } from './waitForNextScreen';
import { prerenderTabs } from './prerenderTabs';
import { initExternalServices } from './initExternalServices';
import { checkIsGuestOrLoggedIn } from './signIn';
import { showStartFailure } from './StartFailure';

type AppStore = Awaited<ReturnType<typeof createAppStore>>;

type FirstScreen = 'LANGUAGE_SELECTION' | 'PRIVACY_POLICY' | 'WELCOME_LOGIN';

interface RootConditions {
  hasNewPrivacyPolicy: boolean;
  isGuestOrLoggedIn: boolean;
  state: RootState;
}

const WATCHERS: readonly (() => Promise<(store: AppStore) => void>)[] = [
  ...(CAN_HAVE_OTHER_TABS ? [async () => (await import('./watchOtherTabs')).watchOtherTabs] : []),
  async () => (await import('./watchMarket')).watchMarket,
  async () => (await import('./watchInterruptedOrders')).watchInterruptedOrders,
  async () => (await import('./watchTripsForReminders')).watchTripsForReminders,
  async () => (await import('./watchMissingPasses')).watchMissingPasses,
  async () => (await import('./watchMemberTripList')).watchMemberTripList,
];

/** Loaded on demand, because only users with stored data can start on another tab than Home. */
const chooseFirstTab = async (state: RootState): Promise<number> => {
  const { getFirstTab } = await import('./firstTab');
  return getFirstTab(state);
};

const wait = (time: number) => new Promise((resolve) => setTimeout(resolve, time));

/** Runs a task whose code is loaded on demand. If the code does not load, tries again later. */
const runWhenIdle = async (task: () => Promise<boolean | void>): Promise<void> => {
  await waitForIdle();
  await retryWithBackoff(task);
};

export class Main {
  private store?: AppStore;
  /** True if the user comes from the welcome sign-in: then there is no stored session to resume. */
  private avoidSessionHandling = false;
  private isListening = false;
  private hasStartedWatchers = false;
  /**
   * Created at once: in browsers the page's URL contains the link, and the first screens change the
   * URL.
   */
  private readonly handleDeepLinks = queueDeepLinks();

  async start(): Promise<void> {
    await Promise.all([initExternalServices(), loadFonts()]);
    await this.init();
  }

  /**
   * Tries twice to create the store. Never deletes stored data, because a later attempt may be able
   * to read it.
   */
  async init(isSecondTry = false): Promise<void> {
    try {
      this.store = await createAppStore({ needsAllData: false });
    } catch (error) {
      recordNonFatalError(isSecondTry ? 'Create store error' : 'Init recovery error', error);
      if (!isSecondTry) return this.init(true);
      console.error(STORE_CREATION_FAILED);
      void showStartFailure(() => void this.init());
      return;
    }
    await this.prepare(this.store);
  }

  private async prepare({ dispatch, getState }: AppStore): Promise<void> {
    configureScreens(this.store!, Provider);
    const { isFirstStart } = getState().kx.app;
    const firstScreenCode = Navigation.preloadScreens([
      isFirstStart
        ? ScreenNames.LANGUAGE_SELECTION
        : tabs[await chooseFirstTab(getState())]!.screen,
    ]);
    const firstScreen = Promise.all([firstScreenCode, waitForNextScreen()]);
    deferIdleUntil(firstScreen);

    const controlPanel = runWhenIdle(async () => {
      const { loadControlPanel } = await import('./contentRefresh');
      await dispatch(loadControlPanel());
    });
    void runWhenIdle(() => completeStore(this.store!));
    // Analytics share code with later screens. On a fresh install, the next screens load first.
    const nextScreens = isFirstStart && firstScreen.then(preloadFirstScreens);
    void Promise.resolve(nextScreens).then(() => runWhenIdle(startTracking));

    await this.startNavigation(getState());
    // With `npm start -- --live`, the page list opens any screen, and after a code change the last
    // one.
    if (__DEV__ && Platform.OS === 'web') {
      void NavigationService.showModal({ screen: StandaloneScreenNames.PAGE_LIST });
    }

    // On a fresh install, texts and promotions load when the user selects a market.
    if (isFirstStart) return;
    await runWhenIdle(async () => {
      const { refreshContent } = await import('./contentRefresh');
      void preloadScreens();
      await Promise.all([
        controlPanel,
        wait(startupDelays.contentRefresh + startupDelays.contentCheck),
      ]);
      await dispatch(refreshContent());
    });
  }

  /** Shows the first screen or the tabs. A first screen calls this again when it is complete. */
  async startNavigation(state: RootState, goToPage = ''): Promise<void> {
    setHostDefaults();
    this.addNavigationListeners();
    if (isWebUrl(goToPage)) {
      await goToWebview(goToPage);
      return;
    }
    const hasNewPrivacyPolicy = checkNewPrivacyPolicy(state);
    const isGuestOrLoggedIn = checkIsGuestOrLoggedIn(state);
    const name = this.setRootPageNameStack({ hasNewPrivacyPolicy, isGuestOrLoggedIn, state });
    if (name) {
      const onComplete = (page = '') => void this.startNavigation(this.getState(), page);
      await this.showFirstScreen({
        screen: name,
        passProps: { hasNewPrivacyPolicy, goToPage, onComplete },
      });
      return;
    }
    await showMainRoot(await chooseFirstTab(state));
  }

  showFailure(error: Error): Promise<void> {
    recordNonFatalError('The frame of the app failed', error);
    return showStartFailure(() => void this.startNavigation(this.getState()));
  }

  /** Returns the screen that the user has to complete before the tabs open, or false. */
  setRootPageNameStack({
    hasNewPrivacyPolicy,
    isGuestOrLoggedIn,
    state,
  }: RootConditions): FirstScreen | false {
    const { isFirstStart } = state.kx.app;
    if (hasNewPrivacyPolicy) {
      return isFirstStart ? ScreenNames.LANGUAGE_SELECTION : ScreenNames.PRIVACY_POLICY;
    }
    if (isGuestOrLoggedIn) return false;
    this.avoidSessionHandling = true;
    return ScreenNames.WELCOME_LOGIN;
  }

  handleHardBackButton(): boolean {
    // Open screens close first. On the first tab, Back leaves the app.
    if (Navigation.canGoBack() || Navigation.getDepth() === 0) return false;
    NavigationService.switchToTab(MAIN_STACK, { tabIndex: TabIndex.HOME });
    return true;
  }

  private getState(): RootState {
    return this.store!.getState();
  }

  private showFirstScreen({ screen: name, passProps }: ScreenToOpen<FirstScreen>) {
    const options = { topBar: { visible: false } };
    return Navigation.setRoot({
      root: { stack: { children: [{ component: { name, passProps, options } }] } },
    });
  }

  private addNavigationListeners(): void {
    if (this.isListening) return;
    this.isListening = true;
    const events = Navigation.events();
    events.registerNavigationButtonPressedListener(({ buttonId, componentId }) => {
      if (buttonId === 'cross') void NavigationService.dismissModal(componentId);
      if (buttonId === 'back') void NavigationService.pop(componentId);
      if (buttonId === 'sideMenu') NavigationService.openDrawer({ componentId });
    });
    // In browsers, the focus leaves the modal with it, and may already be in another field.
    if (Platform.OS !== 'web') events.registerModalDismissedListener(() => Keyboard.dismiss());
    events.registerBottomTabSelectedListener(({ selectedTabIndex }) => {
      const label = TranslateManager.get(tabs[selectedTabIndex]!.label);
      void waitForPaint().then(() =>
        this.store!.dispatch(TrackingActions.trackEventTouchFooterNav(label)),
      );
    });
    // The screens of the tab would miss the first press, because it opens them.
    events.registerBottomTabPressedListener(({ tabIndex }) => {
      if (tabIndex !== TabIndex.PROFILE) return;
      void runWhenIdle(async () => {
        const { trackProfileTabPress } = await import('./trackProfileTabPress');
        this.store!.dispatch(trackProfileTabPress());
      });
    });
    events.registerBackPressListener(() => this.handleHardBackButton());
    events.registerComponentDidAppearListener(({ componentName }) => {
      if (tabs.some(({ screen }) => screen === componentName)) void this.startWatchers();
    });
  }

  private async startWatchers(): Promise<void> {
    if (this.hasStartedWatchers) return;
    this.hasStartedWatchers = true;
    void runWhenIdle(async () => {
      const { resumeSession } = await import('./resumeSession');
      await this.store!.dispatch(resumeSession(this.avoidSessionHandling));
    });
    onTabMessage(async (message) => {
      const { handleSignOutInOtherTab } = await import('./watchOtherTabs');
      const isSignedOut = await this.store!.dispatch(handleSignOutInOtherTab(message));
      if (isSignedOut && message === 'signed-out') await showMainRoot(TabIndex.PROFILE);
    });
    for (const load of WATCHERS) {
      void runWhenIdle(async () => {
        const watch = await load();
        watch(this.store!);
      });
    }
    void runWhenIdle(async () => {
      const { cachePage } = await import('#/platform/offline-page');
      const isComplete = await preloadScreens();
      await prerenderTabs(this.getState());
      if (isComplete) await cachePage();
      return isComplete;
    });
    await this.handleDeepLinks((url) => this._handleOpenURL({ url }));
  }

  private async openWebLink(url: string): Promise<void> {
    const { openWebLink } = await import('./openWebLink');
    await openWebLink(url, this.store!.dispatch);
  }

  _handleOpenURL({ url }: { url?: string }): void {
    if (!url) return;
    if (/^https?:/.test(url)) void this.openWebLink(url);
    else this._handleDeepLink(parseDeepLink(url));
  }

  _handleDeepLink(link?: DeepLink): void {
    if (!link) return;
    this.store!.dispatch(deepLink(link.page));
    void openDeepLink(link);
  }
}

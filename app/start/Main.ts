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

interface RootChoice {
  hasNewPrivacyPolicy: boolean;
  isGuestOrLoggedIn: boolean;
  state: RootState;
}

/** What follows the store as long as the app runs. */
const WATCHERS: readonly (() => Promise<(store: AppStore) => void>)[] = [
  ...(CAN_HAVE_OTHER_TABS ? [async () => (await import('./watchOtherTabs')).watchOtherTabs] : []),
  async () => (await import('./watchMarket')).watchMarket,
  async () => (await import('./watchInterruptedOrders')).watchInterruptedOrders,
  async () => (await import('./watchTripsForReminders')).watchTripsForReminders,
  async () => (await import('./watchMissingPasses')).watchMissingPasses,
  async () => (await import('./watchMissingMemberNumbers')).watchMissingMemberNumbers,
  async () => (await import('./watchUnsentTripChanges')).watchUnsentTripChanges,
];

/** Only who has been here before can have another one than Home: its code comes with what the device has kept. */
const chooseFirstTab = async (state: RootState): Promise<number> => {
  const { getFirstTab } = await import('./firstTab');
  return getFirstTab(state);
};

const wait = (time: number) => new Promise((resolve) => setTimeout(resolve, time));

/**
 * Does work whose code is not part of the start's own, in a moment when nothing is being drawn, and later where that
 * code does not come.
 */
const runWhenIdle = async (work: () => Promise<boolean | void>): Promise<void> => {
  await waitForIdle();
  await retryWithBackoff(work);
};

/** Starts the app: its store, its content and its first screen. It lives as long as the app runs. */
export class Main {
  private store?: AppStore;
  /** The person has just been at the welcome sign-in, so there is no session to look after. */
  private avoidSessionHandling = false;
  private isListening = false;
  private hasStartedWatchers = false;
  /** Read at once: the browser keeps it in the page's address, which the first screens already write on. */
  private readonly handleDeepLinks = queueDeepLinks();

  async start(): Promise<void> {
    await Promise.all([initExternalServices(), loadFonts()]);
    await this.init();
  }

  /** Creates the store, in two tries. Whatever ends them deletes nothing: the next one may find all that is stored. */
  async init(isSecondTry = false): Promise<void> {
    try {
      this.store = await createAppStore(false, false);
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
    const firstCode = Navigation.preloadScreens([
      isFirstStart
        ? ScreenNames.LANGUAGE_SELECTION
        : tabs[await chooseFirstTab(getState())]!.screen,
    ]);
    const firstScreen = Promise.all([firstCode, waitForNextScreen()]);
    deferIdleUntil(firstScreen);

    const controlPanel = runWhenIdle(async () => {
      const { loadControlPanel } = await import('./contentRefresh');
      await dispatch(loadControlPanel());
    });
    void runWhenIdle(() => completeStore(this.store!));
    // What is reported shares its code with later screens, and waits behind those of a new phone.
    const laterScreens = isFirstStart && firstScreen.then(preloadFirstScreens);
    void Promise.resolve(laterScreens).then(() => runWhenIdle(startTracking));

    await this.startNavigation(getState());
    // `npm start -- --live`: it leads to any screen, and after a change to the one opened last.
    if (__DEV__ && Platform.OS === 'web') {
      void NavigationService.showModal({ screen: StandaloneScreenNames.PAGE_LIST });
    }

    // A new phone gets all texts and promotions with the choice of its market.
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

  /** Chooses the root and shows it. Every named root calls it again when it is done. */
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

  /** Offers another try where the frame around all screens could not be drawn. */
  showFailure(error: Error): Promise<void> {
    recordNonFatalError('The frame of the app failed', error);
    return showStartFailure(() => void this.startNavigation(this.getState()));
  }

  /** The screen that has to come before the app itself, or false. */
  setRootPageNameStack({
    hasNewPrivacyPolicy,
    isGuestOrLoggedIn,
    state,
  }: RootChoice): FirstScreen | false {
    const { isFirstStart } = state.kx.app;
    if (hasNewPrivacyPolicy) {
      return isFirstStart ? ScreenNames.LANGUAGE_SELECTION : ScreenNames.PRIVACY_POLICY;
    }
    if (isGuestOrLoggedIn) return false;
    this.avoidSessionHandling = true;
    return ScreenNames.WELCOME_LOGIN;
  }

  /** Android's and the browser's Back on another tab than the first leads there. */
  handleHardBackButton(): boolean {
    // Whatever is open on the tab closes first, and on the first tab Back leaves the app.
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
    // In a browser the focus leaves with the modal, and may stand in the next field by now.
    if (Platform.OS !== 'web') events.registerModalDismissedListener(() => Keyboard.dismiss());
    events.registerBottomTabSelectedListener(({ selectedTabIndex }) => {
      const label = TranslateManager.get(tabs[selectedTabIndex]!.label);
      void waitForPaint().then(() =>
        this.store!.dispatch(TrackingActions.trackEventTouchFooterNav(label)),
      );
    });
    events.registerBackPressListener(() => this.handleHardBackButton());
    events.registerComponentDidAppearListener(({ componentName }) => {
      if (tabs.some(({ screen }) => screen === componentName)) void this.startWatchers();
    });
  }

  /**
   * Once there are tabs, whoever has opened them: looks after the session, acts on the link that led here and on later
   * ones, and follows the market.
   */
  private async startWatchers(): Promise<void> {
    if (this.hasStartedWatchers) return;
    this.hasStartedWatchers = true;
    void runWhenIdle(async () => {
      const { resumeSession } = await import('./resumeSession');
      await this.store!.dispatch(resumeSession(this.avoidSessionHandling));
    });
    onTabMessage(async (news) => {
      const { handleSignOutInOtherTab } = await import('./watchOtherTabs');
      const isOver = await this.store!.dispatch(handleSignOutInOtherTab(news));
      if (isOver && news === 'signed-out') await showMainRoot(TabIndex.PROFILE);
    });
    for (const load of WATCHERS) {
      void runWhenIdle(async () => {
        const follow = await load();
        follow(this.store!);
      });
    }
    void runWhenIdle(async () => {
      const { cachePage } = await import('#/platform/offline-page');
      const isWhole = await preloadScreens();
      await prerenderTabs(this.getState());
      if (isWhole) await cachePage();
      return isWhole;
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

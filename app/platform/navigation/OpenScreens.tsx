import { StatusBar } from 'expo-status-bar';
import { useEffect, useMemo, useState } from 'react';
import {
  type GestureResponderEvent,
  Platform,
  StyleSheet,
  useWindowDimensions,
  View,
} from 'react-native';

import { enableKeyboardNavigation } from '#/platform/keyboard';
import { flushPendingEdits } from '#/platform/pending-edits';
import { trackTouch } from '#/platform/touch/useSinglePress';

import { InertContainer } from './InertContainer';
import { getRootStack, getTopScreen } from './hostState';
import type { Layer } from './Layer';
import { Layers } from './Layers';
import { type HostState, isTabs, type SideMenuNode, type StackNode } from './layout';
import { Navigation } from './Navigation';
import { OverlaysView } from './OverlaysView';
import { getScreenTitle, getStatusBarStyle } from './options';
import { setPageTitle } from './pageTitle';
import { SafeArea } from './SafeArea';
import { BareScreen } from './ScreenFrame';
import { SideMenuView } from './SideMenuView';
import { StackView } from './StackView';
import { subscribeToSystemBack } from './systemBack';
import { TabsView } from './TabsView';

const closeMenu = () => void Navigation.goBack();

const SideMenu = ({ menu: { screen, isOpen } }: { menu: SideMenuNode }) => {
  const { width } = useWindowDimensions();
  const [hasOpened, setHasOpened] = useState(isOpen);
  if (isOpen && !hasOpened) setHasOpened(true);
  if (!hasOpened) return null;
  return (
    <SideMenuView
      isOpen={isOpen}
      width={screen.options.sideMenu?.right?.width ?? width * 0.8}
      onClose={closeMenu}
    >
      <BareScreen screen={screen} />
    </SideMenuView>
  );
};

const toModalLayer = (stack: StackNode): Layer => {
  const { options } = stack.screens[0]!;
  return {
    key: stack.id,
    content: <StackView stack={stack} />,
    modal: options.modalPresentationStyle ?? 'fullScreen',
    animated: options.animated !== false,
    statusBarStyle: getStatusBarStyle(getTopScreen(stack).options),
    title: getScreenTitle(getTopScreen(stack).options),
  };
};

const useLayers = ({ root, sideMenu, modals }: HostState): readonly Layer[] => {
  const base = useMemo<Layer | null>(
    () =>
      root && {
        key: root.id,
        content: (
          <View style={styles.fill}>
            <InertContainer isInert={sideMenu?.isOpen ?? false}>
              {isTabs(root) ? <TabsView tabs={root} /> : <StackView stack={root} />}
            </InertContainer>
            {sideMenu && <SideMenu menu={sideMenu} />}
          </View>
        ),
        animated: false,
        statusBarStyle: getStatusBarStyle(
          getTopScreen(isTabs(root) ? root.tabs[root.selected]! : root).options,
        ),
        title: '',
      },
    [root, sideMenu],
  );
  const above = useMemo(() => modals.map(toModalLayer), [modals]);
  return useMemo(() => (base ? [base, ...above] : above), [base, above]);
};

const dismiss = (modalId: string) => void Navigation.dismissModal(modalId);

/**
 * Runs before any control gets the touch, so that its handler reads the latest text of each field.
 */
const beginTouch = (event: GestureResponderEvent) => {
  trackTouch(event);
  flushPendingEdits();
  return false;
};

export const OpenScreens = ({ state }: { state: HostState }) => {
  const layers = useLayers(state);
  useEffect(() => {
    const subscriptions = [subscribeToSystemBack(), enableKeyboardNavigation()];
    return () => subscriptions.forEach((end) => end());
  }, []);
  const shown = state.modals.at(-1) ?? getRootStack(state);
  const screen = shown && getTopScreen(shown);
  // The first screen of a tab may have no title. Then the page has the name of the tab.
  const tabName = shown?.screens.length === 1 ? shown.options.bottomTab?.text : undefined;
  const pageTitle = getScreenTitle(screen?.options) || tabName;
  const screenId = screen?.componentId;
  useEffect(() => setPageTitle(pageTitle), [pageTitle, screenId]);

  return (
    <SafeArea>
      {Platform.OS === 'android' && <StatusBar style={getStatusBarStyle(screen?.options)} />}
      <View style={styles.fill} onStartShouldSetResponderCapture={beginTouch}>
        <OverlaysView
          overlays={state.overlays.map((screen) => (
            <BareScreen key={screen.componentId} screen={screen} />
          ))}
        >
          <Layers layers={layers} onDismissed={dismiss} />
        </OverlaysView>
      </View>
    </SafeArea>
  );
};

const styles = StyleSheet.create({ fill: { flex: 1 } });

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

const toModal = (stack: StackNode): Layer => {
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
  const above = useMemo(() => modals.map(toModal), [modals]);
  return useMemo(() => (base ? [base, ...above] : above), [base, above]);
};

const dismiss = (modalId: string) => void Navigation.dismissModal(modalId);

/** Hears of each touch first: whatever it is meant for reads what has been typed until then. */
const beginTouch = (event: GestureResponderEvent) => {
  trackTouch(event);
  flushPendingEdits();
  return false;
};

/** Everything that is open, in its order. */
export const OpenScreens = ({ state }: { state: HostState }) => {
  const layers = useLayers(state);
  useEffect(() => {
    const unfollow = [subscribeToSystemBack(), enableKeyboardNavigation()];
    return () => unfollow.forEach((end) => end());
  }, []);
  const shown = state.modals.at(-1) ?? getRootStack(state);
  const screen = shown && getTopScreen(shown);
  // The first screen of a tab may do without a name; the tab has one.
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

/*
 * Draws one screen of the layout, either with a header and background or bare. Both variants get
 * their content from one hook, which tracks the screen as mounted and builds its element from the
 * registered component. The frame then decides whether the header sits above the content or floats
 * over it.
 */
import { memo, useLayoutEffect, useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { ScreenIdContext } from './hooks';
import type { ScreenNode } from './layout';
import { isUnderStatusBar, getStatusBarColor } from './options';
import { getPagePartProps } from './getPagePartProps';
import { getScreen } from './registry';
import { trackMountedScreen } from './store';
import { TopBar } from './TopBar';

const useContent = ({ componentId, name, passProps }: ScreenNode) => {
  useLayoutEffect(() => trackMountedScreen(componentId), [componentId]);
  // Options are not a dependency: a new title redraws the frame but returns the same element, so
  // React skips the page itself. `passProps` is compared by identity.
  return useMemo(() => {
    const { component: Screen } = getScreen(name);
    return (
      <ScreenIdContext value={componentId}>
        <Screen {...passProps} componentId={componentId} />
      </ScreenIdContext>
    );
  }, [componentId, name, passProps]);
};

interface Props {
  screen: ScreenNode;
  isFirst: boolean;
}

export const ScreenFrame = memo(({ screen, isFirst }: Props) => {
  const content = useContent(screen);
  const { top } = useSafeAreaInsets();
  const { topBar = {}, layout = {} } = screen.options;
  const hasBar = topBar.visible !== false;

  // The header takes up the top inset unless there is no bar and the screen extends under the
  // status bar. Then the padding is 0 and the header has no height.
  const header = (
    <View
      style={{
        paddingTop: hasBar || !isUnderStatusBar(screen.options) ? top : 0,
        backgroundColor: getStatusBarColor(screen.options),
      }}
    >
      {hasBar && <TopBar screen={screen} isFirst={isFirst} />}
    </View>
  );
  // Without a visible bar `drawBehind` changes nothing here, and the header stays in the flow.
  const isBehind = topBar.drawBehind && hasBar;
  return (
    <View style={[styles.fill, { backgroundColor: layout.backgroundColor }]}>
      {/* Keyboards and screen readers reach the bar first, even if it covers the content. */}
      {isBehind ? (
        <View {...getPagePartProps('bar')} style={styles.above} pointerEvents="box-none">
          {header}
        </View>
      ) : (
        header
      )}
      {/*
       * Phones flatten plain views into their parent. Without `collapsable`, the page's own header
       * would cover the bar.
       */}
      <View style={styles.content} collapsable={false}>
        {content}
      </View>
    </View>
  );
});

/**
 * Leaves out the header, its inset and the background colour.
 */
export const BareScreen = memo(({ screen }: { screen: ScreenNode }) => (
  <View style={styles.content}>{useContent(screen)}</View>
));

const styles = StyleSheet.create({
  fill: { flex: 1 },
  content: { flex: 1 },
  above: { position: 'absolute', top: 0, left: 0, right: 0, zIndex: 1 },
});

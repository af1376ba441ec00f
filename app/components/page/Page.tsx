import type { ReactElement, ReactNode, RefObject } from 'react';
import {
  Platform,
  type RefreshControlProps,
  type ScrollView,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { FormScrollView } from '#/components/form/engine/FormScrollView';
import { colors, metrics } from '#/config/theme';
import { partOfPage } from '#/platform/navigation/partOfPage';

import { BelowHead, type HeadScrolling, type PageBar, type PageHead } from './PageHead';
import { useEndRoom } from './useEndRoom';
import { WhileSeen } from './WhileSeen';

interface PageProps {
  /**
   * Grey lets white cards stand out; white is for plain texts, forms and lists; blue for what is explained; purple for
   * a better cabin.
   */
  ground?: 'white' | 'grey' | 'blue' | 'purple';
  /** Shrinks while the page scrolls. It needs a page that scrolls by itself. */
  head?: PageHead;
  /** Stands above the head. */
  bar?: PageBar;
  /** Stays in view above and below what scrolls. */
  header?: ReactNode;
  /** Usually a `PageFooter`. */
  footer?: ReactNode;
  /** Lies over the content, wherever that has scrolled to. */
  cover?: ReactNode;
  /** Space between the children, and 16 at the sides: left out where rows reach the edges. */
  padded?: boolean;
  /** For one child that scrolls by itself, such as a list. */
  scrolls?: boolean;
  /** For who wants to scroll by itself. */
  scroller?: RefObject<ScrollView | null>;
  /** Lets people pull the page down for news. */
  refreshControl?: ReactElement<RefreshControlProps>;
  /** For the content within the page. */
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

const PageContent = ({
  ground = 'grey',
  head,
  bar,
  header,
  footer,
  cover,
  padded = true,
  scrolls = true,
  scroller,
  refreshControl,
  style,
  children,
}: PageProps) => {
  const { bottom } = useSafeAreaInsets();
  const endRoom = useEndRoom();
  const content = [padded && styles.padded, !footer && endRoom, style];
  const drawScroller = (scrolling?: HeadScrolling) => (
    <View style={styles.scroller}>
      <FormScrollView
        {...partOfPage('scrolling')}
        ref={scroller}
        contentContainerStyle={[
          styles.content,
          content,
          scrolling && { paddingTop: scrolling.room + (padded ? metrics.padding : 0) },
        ]}
        // In a browser, scrolling a field into view would take the focus from it.
        keyboardDismissMode={Platform.OS === 'web' ? 'none' : 'on-drag'}
        refreshControl={refreshControl}
        style={styles.scroller}
        onFollow={scrolling?.onFollow}
      >
        {children}
      </FormScrollView>
      {cover}
    </View>
  );
  const drawContent = () =>
    scrolls ? (
      drawScroller()
    ) : (
      <View {...partOfPage('own')} style={[styles.scroller, padded && styles.padded, style]}>
        {children}
        {cover}
      </View>
    );
  const main = head ? (
    <BelowHead {...{ head, bar, header }}>{drawScroller}</BelowHead>
  ) : (
    <>
      {header}
      {drawContent()}
    </>
  );
  return (
    <View
      {...partOfPage('whole')}
      fsClass={head?.fsClass}
      style={[styles.page, styles[ground], bar && styles.clipped]}
    >
      {main}
      {footer && <View style={[styles.footer, { paddingBottom: bottom }]}>{footer}</View>}
    </View>
  );
};

/** What most screens stand in: their ground, and room for the content to scroll, free of the device's edges. */
export const Page = (props: PageProps) => (
  <WhileSeen>
    <PageContent {...props} />
  </WhileSeen>
);

const styles = StyleSheet.create({
  page: { flex: 1 },
  // A bar that goes away shall not cover what stands above the page.
  clipped: { overflow: 'hidden' },
  white: { backgroundColor: colors.WHITE },
  grey: { backgroundColor: colors.GREY_BACKGROUND },
  blue: { backgroundColor: colors.QV_LIGHT_BLUE_ULTRA },
  purple: { backgroundColor: colors.ALTIVA_UPGRADE_LIGHT },
  footer: { flexShrink: 1, backgroundColor: colors.WHITE },
  scroller: { flex: 1 },
  content: { flexGrow: 1 },
  padded: { gap: 16, padding: 16 },
});

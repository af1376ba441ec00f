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
import { getPagePartProps } from '#/platform/navigation/getPagePartProps';

import {
  CollapsingHeaderLayout,
  type CollapsingHeaderScroll,
  type PageSubheader,
  type CollapsingHeader,
} from './CollapsingHeader';
import { useBottomPadding } from './useBottomPadding';
import { FreezeWhenCovered } from './FreezeWhenCovered';

interface PageProps {
  /**
   * Grey lets white cards stand out; white is for plain texts, forms and lists; blue for what is explained; purple for
   * a better cabin.
   */
  background?: 'white' | 'grey' | 'blue' | 'purple';
  /** Shrinks while the page scrolls. It needs a page that scrolls by itself. */
  head?: CollapsingHeader;
  /** Stands above the head. */
  subheader?: PageSubheader;
  /** Stays in view above and below what scrolls. */
  header?: ReactNode;
  /** Usually a `PageFooter`. */
  footer?: ReactNode;
  /** Lies over the content, wherever that has scrolled to. */
  overlay?: ReactNode;
  /** Space between the children, and 16 at the sides: left out where rows reach the edges. */
  padded?: boolean;
  /** For one child that scrolls by itself, such as a list. */
  scrollable?: boolean;
  /** For who wants to scroll by itself. */
  scrollRef?: RefObject<ScrollView | null>;
  /** Lets people pull the page down for news. */
  refreshControl?: ReactElement<RefreshControlProps>;
  /** For the content within the page. */
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

const PageContent = ({
  background = 'grey',
  head,
  subheader,
  header,
  footer,
  overlay,
  padded = true,
  scrollable = true,
  scrollRef,
  refreshControl,
  style,
  children,
}: PageProps) => {
  const { bottom } = useSafeAreaInsets();
  const endRoom = useBottomPadding();
  const content = [padded && styles.padded, !footer && endRoom, style];
  const drawScroller = (scrolling?: CollapsingHeaderScroll) => (
    <View style={styles.scroller}>
      <FormScrollView
        {...getPagePartProps('scrolling')}
        ref={scrollRef}
        contentContainerStyle={[
          styles.content,
          content,
          scrolling && { paddingTop: scrolling.topInset + (padded ? metrics.padding : 0) },
        ]}
        // In a browser, scrolling a field into view would take the focus from it.
        keyboardDismissMode={Platform.OS === 'web' ? 'none' : 'on-drag'}
        refreshControl={refreshControl}
        style={styles.scroller}
        onAnimatedScroll={scrolling?.onAnimatedScroll}
      >
        {children}
      </FormScrollView>
      {overlay}
    </View>
  );
  const drawContent = () =>
    scrollable ? (
      drawScroller()
    ) : (
      <View {...getPagePartProps('own')} style={[styles.scroller, padded && styles.padded, style]}>
        {children}
        {overlay}
      </View>
    );
  const main = head ? (
    <CollapsingHeaderLayout {...{ head, subheader, header }}>{drawScroller}</CollapsingHeaderLayout>
  ) : (
    <>
      {header}
      {drawContent()}
    </>
  );
  return (
    <View
      {...getPagePartProps('whole')}
      fsClass={head?.fsClass}
      style={[styles.page, styles[background], subheader && styles.clipped]}
    >
      {main}
      {footer && <View style={[styles.footer, { paddingBottom: bottom }]}>{footer}</View>}
    </View>
  );
};

/** What most screens stand in: their ground, and room for the content to scroll, free of the device's edges. */
export const Page = (props: PageProps) => (
  <FreezeWhenCovered>
    <PageContent {...props} />
  </FreezeWhenCovered>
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

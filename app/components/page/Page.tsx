/*
 * Lays out a screen as a column: header, content that fills the rest, and footer. With a
 * collapsing header, the layout component receives the scroll view as a render function and hands
 * it the header's scroll data. Without one, the header stands above either a scroll view or a view
 * of fixed height. The whole is wrapped in a component that freezes it while it is covered.
 */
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
   * Grey for white cards, white for texts, forms and lists, blue for explanations, purple for cabin
   * upgrades.
   */
  background?: 'white' | 'grey' | 'blue' | 'purple';
  collapsingHeader?: CollapsingHeader;
  /**
   * Drawn only together with `collapsingHeader`, since the other layout does not pass it on.
   */
  subheader?: PageSubheader;
  header?: ReactNode;
  footer?: ReactNode;
  /**
   * Comes after the content and outside what scrolls, so it does not move with the page.
   */
  overlay?: ReactNode;
  padded?: boolean;
  /**
   * Has no effect with `collapsingHeader`, whose content is handed over as a scroll view.
   */
  scrollable?: boolean;
  scrollRef?: RefObject<ScrollView | null>;
  refreshControl?: ReactElement<RefreshControlProps>;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

const PageContent = ({
  background = 'grey',
  collapsingHeader,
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
  const bottomPadding = useBottomPadding();
  // The bottom padding is left to the footer if there is one, which pads itself by the safe area.
  // The caller's `style` comes last, so it wins over both paddings.
  const content = [padded && styles.padded, !footer && bottomPadding, style];
  // `headerScroll` is given only under a collapsing header. Its `topInset` then becomes top
  // padding, so that the content starts below the header: an inset of 120 gives 120 if `padded` is
  // false, and 120 plus `metrics.padding` otherwise. This entry stands after `content` to override
  // the top padding set there.
  const renderScrollView = (headerScroll?: CollapsingHeaderScroll) => (
    <View style={styles.fill}>
      <FormScrollView
        {...getPagePartProps('scrolling')}
        ref={scrollRef}
        contentContainerStyle={[
          styles.content,
          content,
          headerScroll && { paddingTop: headerScroll.topInset + (padded ? metrics.padding : 0) },
        ]}
        // In browsers, 'on-drag' would blur a field that is being scrolled into view.
        keyboardDismissMode={Platform.OS === 'web' ? 'none' : 'on-drag'}
        refreshControl={refreshControl}
        style={styles.fill}
        onAnimatedScroll={headerScroll?.onAnimatedScroll}
      >
        {children}
      </FormScrollView>
      {overlay}
    </View>
  );
  // `scrollRef`, `refreshControl` and the extra bottom padding apply to the scroll view alone, so
  // a page that does not scroll has to keep its own content clear of the lower edge.
  const renderContent = () =>
    scrollable ? (
      renderScrollView()
    ) : (
      <View
        {...getPagePartProps('fixed-height')}
        style={[styles.fill, padded && styles.padded, style]}
      >
        {children}
        {overlay}
      </View>
    );
  const main = collapsingHeader ? (
    <CollapsingHeaderLayout {...{ collapsingHeader, subheader, header }}>
      {renderScrollView}
    </CollapsingHeaderLayout>
  ) : (
    <>
      {header}
      {renderContent()}
    </>
  );
  // The safe area is padding inside the footer, not space below it, so the footer's white reaches
  // the lower edge of the page.
  return (
    <View
      {...getPagePartProps('whole')}
      fsClass={collapsingHeader?.fsClass}
      style={[styles.page, styles[background], subheader && styles.clipped]}
    >
      {main}
      {footer && <View style={[styles.footer, { paddingBottom: bottom }]}>{footer}</View>}
    </View>
  );
};

/** Layout of most screens. Its content does not render while another screen covers it. */
export const Page = (props: PageProps) => (
  <FreezeWhenCovered>
    <PageContent {...props} />
  </FreezeWhenCovered>
);

const styles = StyleSheet.create({
  page: { flex: 1 },
  clipped: { overflow: 'hidden' },
  white: { backgroundColor: colors.WHITE },
  grey: { backgroundColor: colors.GREY_BACKGROUND },
  blue: { backgroundColor: colors.QV_LIGHT_BLUE_ULTRA },
  purple: { backgroundColor: colors.ALTIVA_UPGRADE_LIGHT },
  footer: { flexShrink: 1, backgroundColor: colors.WHITE },
  fill: { flex: 1 },
  content: { flexGrow: 1 },
  padded: { gap: 16, padding: 16 },
});

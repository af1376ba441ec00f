import { type ReactElement, type ReactNode, type RefObject } from 'react';
import { type ScrollView, StyleSheet, View } from 'react-native';

import { LostItemsWarning } from '#/components/overlays/LostItemsWarning';
import { AsyncContent } from '#/components/page/AsyncContent';
import type { CollapsingHeader } from '#/components/page/CollapsingHeader';
import { FreezeWhenCovered } from '#/components/page/FreezeWhenCovered';
import { LoadingIndicator } from '#/components/page/LoadingIndicator';
import { Page } from '#/components/page/Page';
import { useHasElapsed } from '#/components/page/useHasElapsed';
import type { LoadState } from '#/components/page/useLoad';
import { useScreenName } from '#/components/page/useScreenName';
import { Text, useTranslations } from '#/components/text';
import { OPTIONAL_REQUEST_TIMEOUT_MS } from '#/store/tryWithTimeout';

import { SUBHEADER_HEIGHT } from './check-in-breadcrumb';
import { ProfileNotice } from './ProfileNotice';
import { type AnyStepControl, StepContext } from './StepContext';

export interface StepPageProps<Data> {
  collapsingHeader?: CollapsingHeader;
  header?: ReactNode;
  footer?: ReactNode;
  title?: string;
  scrollRef?: RefObject<ScrollView | null>;
  load?: LoadState<Data>;
  isLoading?: boolean;
  /**
   * The user can continue without the data: if loading takes long, the footer appears before it has
   * finished.
   */
  isLoadOptional?: boolean;
  scrollable?: boolean;
  children?: ReactNode | ((data: Data) => ReactNode);
}

interface Props<Data> extends StepPageProps<Data> {
  step: AnyStepControl;
  progress?: ReactNode;
  loadingTip?: ReactElement;
  unavailable?: ReactNode;
  overlay?: ReactNode;
  topBar?: ReactNode;
  modals?: ReactNode;
}

const SlowLoadFallback = ({ children }: { children: ReactNode }) => {
  const t = useTranslations();
  if (!useHasElapsed(OPTIONAL_REQUEST_TIMEOUT_MS)) return null;
  return (
    <>
      <View style={styles.slow}>
        <Text tone="secondary" center>
          {t('NATIVE_STEP_SLOW')}
        </Text>
      </View>
      {children}
    </>
  );
};

type ContentProps<Data> = Pick<
  Props<Data>,
  'load' | 'isLoading' | 'loadingTip' | 'unavailable' | 'children'
>;

const Content = <Data,>(props: ContentProps<Data>) => {
  const { load, isLoading, loadingTip, unavailable, children } = props;
  const renderChildren = (data: Data) =>
    typeof children === 'function' ? children(data) : children;
  if (isLoading) return loadingTip ?? <LoadingIndicator />;
  if (load?.failure && unavailable) return unavailable;
  if (!load) return renderChildren(undefined as Data);
  return (
    <AsyncContent load={load} skeleton={loadingTip}>
      {renderChildren}
    </AsyncContent>
  );
};

export const StepPage = <Data,>(props: Props<Data>) => {
  const { step, title, load, isLoading, scrollable = true, collapsingHeader, progress } = props;
  useScreenName(title);
  const isReady = !isLoading && (!load || load.data !== undefined);
  const canScroll = isReady && scrollable;
  const optionalFooter = props.isLoadOptional && (
    <SlowLoadFallback>{props.footer}</SlowLoadFallback>
  );
  return (
    <FreezeWhenCovered>
      <StepContext value={step}>
        <Page
          background={isReady ? 'grey' : 'white'}
          collapsingHeader={
            isReady ? collapsingHeader : collapsingHeader && { ...collapsingHeader, overlap: 0 }
          }
          subheader={
            collapsingHeader && progress ? { height: SUBHEADER_HEIGHT, view: progress } : undefined
          }
          scrollRef={props.scrollRef}
          header={
            <>
              {!collapsingHeader && progress}
              {isReady && props.header}
              <ProfileNotice />
              {props.topBar}
            </>
          }
          footer={isReady ? props.footer : optionalFooter}
          overlay={props.overlay}
          padded={canScroll}
          scrollable={canScroll}
        >
          <View style={canScroll ? styles.scrolled : styles.whole}>
            {title && isReady && (
              // The top bar of a booking shows the route instead of a title, so this is the main
              // heading.
              <Text variant="heading" level={step.stepNumber ? 1 : 2}>
                {title}
              </Text>
            )}
            <Content {...props} />
          </View>
        </Page>
        {props.modals}
        {step.lostItems.length > 0 && (
          <LostItemsWarning lostItems={step.lostItems} onDismiss={step.dismissLostItems} />
        )}
      </StepContext>
    </FreezeWhenCovered>
  );
};

const styles = StyleSheet.create({
  scrolled: { gap: 16 },
  whole: { flex: 1 },
  slow: { padding: 12 },
});

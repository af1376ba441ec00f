/*
 * Lists screens for developers and opens the one pressed. Tool screens and flows stand in the
 * header, the pages of pageList below. A press on a page is recorded in the store, and when the
 * list mounts it opens the recorded page by itself.
 */
import { useEffect } from 'react';
import { FlatList, StyleSheet } from 'react-native';
import { useSelector } from 'react-redux';

import Touchable from '#/components/controls/touchable/Touchable';
import { Text } from '#/components/text';
import { NavigationService } from '#/config/NavigationService';
import { pageList } from '#/config/pageList';
import { StandaloneScreenNames } from '#/config/ScreenNames';
import { closeNavigationButton } from '#/config/tabs';
import { colors } from '#/config/theme';
import type { AppDispatch, RootState } from '#/store/asyncActions';
import type { ListedPage } from '#/reducers/kx/kx';
import { deepLink, pagelistSetpage } from '#/store/pageActions';

import { isBookingStep, openBookingStep } from '../shared/openBookingStep';
import { hasPreparation, securePush } from '../shared/securePush';
import { type StartableFlow, startableFlows, startFlow } from './startFlow';

declare module '#/config/ScreenProps' {
  interface ScreenProps {
    PAGE_LIST: NoProps;
  }
}

/** Tools for developers, and drafts that nothing else opens. */
const toolScreens = [
  StandaloneScreenNames.STORYBOOK,
  StandaloneScreenNames.BOOKING_STEPS,
  StandaloneScreenNames.OUTSIDE_CALLS,
  StandaloneScreenNames.BOOKING_TEST,
  StandaloneScreenNames.BOOKING_RECEIPT,
  StandaloneScreenNames.PAYMENT_RECEIPT,
  StandaloneScreenNames.UPGRADE_RECEIPT,
  StandaloneScreenNames.EMERGENCY_EXIT_MODAL,
  StandaloneScreenNames.SAMPLE_FARES_TERMS,
  StandaloneScreenNames.FLIGHT_SEARCH_LOADER,
  StandaloneScreenNames.REGISTER_SUCCESS,
  StandaloneScreenNames.CARD_IO,
  StandaloneScreenNames.ANCILLAR_PRI_VIEW,
  StandaloneScreenNames.ONBOARDING,
  StandaloneScreenNames.TIMATIC_CHECK_IN_CONFIRMATION,
];

interface Props {
  componentId: string;
  pageName: string;
  dispatch: AppDispatch;
}

const Row = ({ title, onPress }: { title: string; onPress: () => unknown }) => (
  <Touchable onPress={onPress} style={styles.row}>
    <Text variant="lead" tone="link">
      {title}
    </Text>
  </Touchable>
);

const PageList = (props: Props) => {
  const { componentId, dispatch } = props;
  const lastPage = useSelector(({ kx }: RootState) => kx.pageList.page);
  // Booking steps without a preparation of their own go through openBookingStep, here with no
  // options; the rest go through securePush with this list's componentId. A step that has a
  // preparation takes the second way.
  const show = ({ screen, title }: ListedPage) =>
    // These screens need a cart.
    isBookingStep(screen) && !hasPreparation(screen)
      ? dispatch(openBookingStep(screen))
      : dispatch(securePush(componentId, { screen, title }));
  // Looks the recorded screen up in pageList, so a name that isn't listed opens nothing and the
  // title is the listed one. With lastPage as a dependency, the record made by open would set off
  // a second show for the same press.
  useEffect(() => {
    const last = pageList.find(({ url }) => url === lastPage?.screen);
    if (last) void show({ screen: last.url, title: last.title });
    // Only for the screen that was open before this list.
    // oxlint-disable-next-line react/exhaustive-deps
  }, []);

  // Records the page before showing it, so the record is there even if opening fails; the effect
  // above reads it at the next mount.
  const open = (page: ListedPage) => {
    dispatch(pagelistSetpage(page));
    dispatch(deepLink(page.screen));
    return show(page);
  };
  // The flow gets this list's props, componentId among them.
  const start = (name: StartableFlow) => dispatch(startFlow(name, { props }));

  // Tool screens are pushed directly and bypass open, so they aren't recorded and don't reopen
  // with the list. Below them url is the key, so it must be unique in pageList.
  return (
    <FlatList
      data={pageList}
      keyExtractor={({ url }) => url}
      style={styles.list}
      ListHeaderComponent={
        <>
          {toolScreens.map((screen) => (
            <Row
              key={screen}
              title={screen}
              onPress={() => NavigationService.push(componentId, { screen })}
            />
          ))}
          {startableFlows.map((name) => (
            <Row key={name} title={`Flow ${name}`} onPress={() => start(name)} />
          ))}
        </>
      }
      renderItem={({ item: { url, title } }) => (
        <Row title={title} onPress={() => open({ screen: url, title })} />
      )}
    />
  );
};

PageList.navigatorOptions = { title: 'PageList' };
PageList.navigatorButtons = { rightButtons: [closeNavigationButton] };

export default PageList;

/**
 * minHeight instead of height lets a row grow when a long title wraps.
 */
const styles = StyleSheet.create({
  list: { flex: 1, backgroundColor: colors.WHITE },
  row: {
    minHeight: 44,
    justifyContent: 'center',
    paddingHorizontal: 16,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderColor: colors.GREY_LIGHT_EXTRA,
  },
});

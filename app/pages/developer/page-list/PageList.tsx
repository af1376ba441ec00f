import { useEffect } from 'react';
import { FlatList, StyleSheet } from 'react-native';

import { Touchable } from '#/components/controls/touchable';
import { Text } from '#/components/text';
import { NavigationService } from '#/config/NavigationService';
import { pageList } from '#/config/pageList';
import { type ScreenName, SideScreenNames } from '#/config/ScreenNames';
import { closeNavigationButton } from '#/config/tabs';
import { colors } from '#/config/theme';
import type { ListedPage } from '#/store/pageActions';
import { securePush } from '#/store/securePush';

import { type StartedFlow, startedFlows, type startFlow } from './startFlow';

declare module '#/config/ScreenProps' {
  interface ScreenProps {
    PAGE_LIST: NoProps;
  }
}

/** The gallery, and what outside services were told. */
const tools = [SideScreenNames.STORYBOOK, SideScreenNames.OUTSIDE_CALLS];

interface Props {
  componentId: string;
  pageName: string;
  lastPage?: { screen: string; title: string };
  pagelistSetpage: (page: ListedPage) => unknown;
  deepLink: (page: ScreenName) => unknown;
  startFlow: (...args: Parameters<typeof startFlow>) => unknown;
}

const Row = ({ title, onPress }: { title: string; onPress: () => unknown }) => (
  <Touchable onPress={onPress} style={styles.row}>
    <Text variant="lead" tone="link">
      {title}
    </Text>
  </Touchable>
);

/** Opens any screen and starts any flow without the way that leads there. For developers; it opens the last screen by itself. */
const PageList = (props: Props) => {
  const { componentId, lastPage, pagelistSetpage, deepLink } = props;
  useEffect(() => {
    const last = pageList.find(({ url }) => url === lastPage?.screen);
    if (last) void NavigationService.push(componentId, { screen: last.url, title: last.title });
    // Only what was opened before this list.
    // oxlint-disable-next-line react/exhaustive-deps
  }, []);

  const open = (page: ListedPage) => {
    pagelistSetpage(page);
    deepLink(page.screen);
    void securePush(componentId, page);
  };
  const start = (name: StartedFlow) => props.startFlow(name, { props });

  return (
    <FlatList
      data={pageList}
      keyExtractor={({ url }) => url}
      style={styles.list}
      ListHeaderComponent={
        <>
          {tools.map((screen) => (
            <Row
              key={screen}
              title={screen}
              onPress={() => NavigationService.push(componentId, { screen })}
            />
          ))}
          {startedFlows.map((name) => (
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

import { useEffect } from 'react';
import { FlatList, StyleSheet, Text } from 'react-native';

import { Touchable } from '#/components/touchable';
import { NavigationService } from '#/config/NavigationService';
import { pageList } from '#/config/pageList';
import type { ScreenName } from '#/config/ScreenNames';
import { closeNavigationButton } from '#/config/tabs';
import { colors, fonts, metrics } from '#/config/theme';
import type { ListedPage } from '#/store/pageActions';
import { securePush } from '#/store/securePush';

interface Props {
  componentId: string;
  lastPage?: { screen: string; title: string };
  pagelistSetpage: (page: ListedPage) => unknown;
  deepLink: (page: ScreenName) => unknown;
}

/** Opens any screen without the way that leads there. For developers; it opens the last one by itself. */
const PageList = ({ componentId, lastPage, pagelistSetpage, deepLink }: Props) => {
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

  return (
    <FlatList
      data={pageList}
      keyExtractor={({ url }) => url}
      style={styles.list}
      renderItem={({ item: { url, title } }) => (
        <Touchable onPress={() => open({ screen: url, title })} style={styles.row}>
          <Text style={styles.title}>{title}</Text>
        </Touchable>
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
  title: {
    color: colors.QV_LIGHT_BLUE,
    fontFamily: fonts.NEUEHAASUNICAPRO_REGULAR,
    fontSize: metrics.fontMedium,
  },
});

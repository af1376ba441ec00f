/*
 * Draws a placeholder for the flight search: plain blocks in place of header, results, footer and
 * filter button, with no state of its own.
 */
import { StyleSheet, View } from 'react-native';

import { Skeleton } from '#/components/page/Skeleton';
import { createTopBar } from '#/config/createTopBar';
import { colors, metrics } from '#/config/theme';

declare module '#/config/ScreenProps' {
  interface ScreenProps {
    FLIGHT_SEARCH_LOADER: NoProps;
  }
}

/**
 * Read once when the module loads, so the blocks keep the width metrics had then. At 390 the
 * header blocks are 290, 330 and 130 wide.
 */
const { width } = metrics;

const FlightSearchLoader = () => (
  <View style={styles.page}>
    <View style={styles.header}>
      <Skeleton width={width - 100} height={20} borderRadius={4} />
      <Skeleton width={width - 60} height={70} borderRadius={4} />
      <Skeleton width={width / 3} height={20} borderRadius={4} style={styles.last} />
    </View>
    <View style={styles.results}>
      <Skeleton width={width - 40} height={100} borderRadius={4} />
      <Skeleton width={width - 40} height={150} borderRadius={4} />
      <Skeleton width={width - 40} height={150} borderRadius={4} />
    </View>
    <View style={styles.footer} />
    <View style={styles.filter} />
  </View>
);

FlightSearchLoader.navigatorOptions = createTopBar({ showClose: true });

export default FlightSearchLoader;

/**
 * The negative margin of results lets the first card overlap the header by 60. filter stands at 60
 * to clear the footer, 50 high, by 10; its radius is over half its size, which makes it round.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.WHITE },
  header: {
    alignItems: 'center',
    justifyContent: 'center',
    gap: 20,
    height: 300,
    backgroundColor: colors.GREY_BACKGROUND,
  },
  last: { alignSelf: 'flex-end', marginRight: 20 },
  results: { alignItems: 'center', gap: 20, marginTop: -60 },
  footer: {
    position: 'absolute',
    bottom: 0,
    width: '100%',
    height: 50,
    backgroundColor: colors.GREY_LIGHT,
  },
  filter: {
    position: 'absolute',
    right: 15,
    bottom: 60,
    width: 55,
    height: 55,
    borderRadius: 55,
    backgroundColor: colors.GREY_LIGHT,
  },
});

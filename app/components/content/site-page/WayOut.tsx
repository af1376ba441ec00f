import { StyleSheet, Text } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

import { Link } from '#/components/controls/link';
import { colors, fonts, metrics } from '#/config/theme';
import TranslateManager from '#/config/TranslateManager';
import { openAddress } from '#/platform/open-address';

/** Leads to the page outside the app, should it not let itself be shown inside. */
export const WayOut = ({ address }: { address: string }) => (
  <SafeAreaView edges={['bottom']} style={styles.bar}>
    <Text style={styles.question}>{TranslateManager.get('NATIVE_WEB_PAGE_EMPTY')}</Text>
    <Link fontWeight="MEDIUM" onPress={() => openAddress(address)}>
      {TranslateManager.get('NATIVE_WEB_PAGE_OPEN')}
    </Link>
  </SafeAreaView>
);

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    alignContent: 'center',
    justifyContent: 'center',
    columnGap: 8,
    minHeight: 44,
    paddingHorizontal: 16,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: colors.GREY_LIGHT,
  },
  question: {
    color: colors.GREY,
    fontFamily: fonts.NEUEHAASUNICAPRO_REGULAR,
    fontSize: metrics.fontSmall,
  },
});

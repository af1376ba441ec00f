import { StyleSheet } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

import { Link } from '#/components/controls/link';
import { Text, useTexts } from '#/components/text';
import { colors } from '#/config/theme';
import { openAddress } from '#/platform/open-address';

/** Leads to the page outside the app, should it not let itself be shown inside. */
export const WayOut = ({ address }: { address: string }) => {
  const t = useTexts();
  return (
    <SafeAreaView edges={['bottom']} style={styles.bar}>
      <Text tone="quiet">{t('NATIVE_WEB_PAGE_EMPTY')}</Text>
      <Link fontWeight="MEDIUM" onPress={() => openAddress(address)}>
        {t('NATIVE_WEB_PAGE_OPEN')}
      </Link>
    </SafeAreaView>
  );
};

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
});

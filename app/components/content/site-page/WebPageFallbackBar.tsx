import { StyleSheet } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

import Link from '#/components/controls/link/Link';
import { Text, useTranslations } from '#/components/text';
import { colors } from '#/config/theme';
import { openUrl } from '#/platform/open-url';

interface Props {
  url: string;
  onRetry: () => void;
}

export const WebPageFallbackBar = ({ url, onRetry }: Props) => {
  const t = useTranslations();
  return (
    <SafeAreaView edges={['bottom']} style={styles.bar}>
      <Text tone="secondary">{t('NATIVE_WEB_PAGE_EMPTY')}</Text>
      <Link fontWeight="MEDIUM" onPress={onRetry}>
        {t('NATIVE_WEB_PAGE_RELOAD')}
      </Link>
      <Link fontWeight="MEDIUM" onPress={() => openUrl(url)}>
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
    columnGap: 12,
    rowGap: 12,
    minHeight: 44,
    paddingHorizontal: 16,
    paddingVertical: 8,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: colors.GREY_LIGHT,
  },
});

import { StyleSheet, View } from 'react-native';

import { ButtonGeneral } from '#/components/controls/button-general/ButtonGeneral';
import Icon from '#/components/controls/icon/Icon';
import Card from '#/components/layout/card/Card';
import { softShadow } from '#/components/layout/card/softShadow';
import { Text, useTranslations } from '#/components/text';
import { openUrl } from '#/platform/open-url';
import { withQuery } from '#/services/http';
import { UrlsManager } from '#/services/website/UrlsManager';
import { useConfig } from '#/store/storeHooks';

const CAMPAIGN = {
  utm_source: 'appQV',
  utm_medium: 'app-bannerQV',
  utm_campaign: 'hv-bannerQV',
};

export const Holidays = () => {
  const t = useTranslations();
  const { language, storefront } = useConfig();
  const site = UrlsManager.getInstance().resolveHolvistaUrl(language, storefront);
  if (!site) return null;
  return (
    <Card padding={16} style={[softShadow, styles.card]}>
      <View style={styles.header}>
        <Icon name="HOLVISTA" color="QV_LIGHT_BLUE" size={28} lineHeight={32} />
        <Text variant="title" level={2} style={styles.title}>
          {t('NATIVE_BOOKING_CONFIRMATION_HOLIDAYS_TITLE')}
        </Text>
      </View>
      <Text tone="secondary">{t('NATIVE_BOOKING_CONFIRMATION_HOLIDAYS_COPY')}</Text>
      <ButtonGeneral
        requireInternet
        type="outline"
        color="QV_LIGHT_BLUE"
        onPress={() => openUrl(withQuery(site, CAMPAIGN))}
      >
        {t('NATIVE_BOOKING_CONFIRMATION_HOLIDAYS_LINK')}
      </ButtonGeneral>
    </Card>
  );
};

const styles = StyleSheet.create({
  card: { gap: 12 },
  header: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  title: { flex: 1 },
});

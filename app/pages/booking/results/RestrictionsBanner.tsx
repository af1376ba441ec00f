import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { useSelector } from 'react-redux';

import ButtonIcon from '#/components/controls/button-icon/ButtonIcon';
import Card from '#/components/layout/card/Card';
import { useLoad } from '#/components/page/useLoad';
import { Strong, Text, TextLink } from '#/components/text';
import { colors } from '#/config/theme';
import { waitForPaint } from '#/platform/idle';
import { openUrl } from '#/platform/open-url';
import { BenefitsCmsService } from '#/services/content/fareContent';
import { UrlsManager } from '#/services/website/UrlsManager';
import type { RootState } from '#/store/asyncActions';
import { getSearchedRoute } from '#/store/booking/bookingResults';
import { getLanguage, getStorefront, getStorefrontData } from '#/store/sessionSelectors';

export const RestrictionsBanner = () => {
  const destination = useSelector(
    (state: RootState) => getSearchedRoute(state).destination?.code ?? '',
  );
  const storefront = useSelector(getStorefront);
  const storefrontId = useSelector(getStorefrontData)?.storefrontId ?? '';
  const language = useSelector(getLanguage);
  const { data: banner } = useLoad(`${storefrontId} ${destination} ${language}`, async () => {
    await waitForPaint();
    return BenefitsCmsService.retrieveBannerInformation(storefrontId, destination, language);
  });
  const [isClosed, setIsClosed] = useState(false);
  if (!banner || isClosed) return null;
  const url = UrlsManager.getInstance().resolveHomePathUrl(banner.urlCallAction, storefront);
  return (
    <Card paddingHorizontal={15} paddingVertical={10} style={styles.card}>
      <Text variant="caption" style={styles.text}>
        <Strong>{banner.title}</Strong>
        {` ${banner.description} `}
        <TextLink tone="secondary" onPress={() => openUrl(url)}>
          {banner.textCallAction}
        </TextLink>
      </Text>
      <ButtonIcon
        icon="CROSS"
        color="QV_BRAND_BLUE"
        fontSize={14}
        lineHeight={20}
        onPress={() => setIsClosed(true)}
      />
    </Card>
  );
};

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    gap: 15,
    borderWidth: 1,
    borderColor: colors.QV_LIGHT_BLUE_ALPHA_30,
  },
  text: { flex: 1 },
});

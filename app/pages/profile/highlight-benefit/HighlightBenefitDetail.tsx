import { useLayoutEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import { ButtonGeneral } from '#/components/controls/button-general/ButtonGeneral';
import { LoadError } from '#/components/page/LoadError';
import { LoadingIndicator } from '#/components/page/LoadingIndicator';
import { Page } from '#/components/page/Page';
import { PageFooter } from '#/components/page/PageFooter';
import { useTranslations } from '#/components/text';
import { createTopBar } from '#/config/createTopBar';
import type { PropsOf } from '#/config/ScreenProps';
import { metrics } from '#/config/theme';
import tierTypeByName, { copiesForTier } from '#/models/cart/tiers';
import type { HighlightBenefit } from '#/models/profile/benefits';
import { openUrl } from '#/platform/open-url';
import { retrieveHighlightBenefit } from '#/store/api/benefitActions';
import type { AppDispatch, RootState } from '#/store/asyncActions';
import { getMember } from '#/store/sessionSelectors';

import { BulletPointList } from './BulletPointList';
import { ImageCarousel } from './ImageCarousel';

declare module '#/config/ScreenProps' {
  interface ScreenProps {
    HIGHLIGHT_BENEFIT_DETAIL: {
      cardCode: string;
    };
  }
}

const Benefit = ({ benefit }: { benefit: HighlightBenefit }) => {
  const t = useTranslations();
  const member = useSelector(getMember);
  const tier = tierTypeByName[member?.account.tier ?? ''];
  const membership = t('NATIVE_PROFILE_LOYALTY_PROGRAM_BENEFITS_TITLE_CLUB_ALTIVA');
  return (
    <Page
      background="white"
      padded={false}
      style={styles.page}
      footer={
        <PageFooter>
          <ButtonGeneral size="big" color="QV_LIGHT_BLUE" onPress={() => openUrl(benefit.ctaLink)}>
            {t('NATIVE_HIGHLIGHT_BENEFIT_DETAIL_CTA_LABEL')}
          </ButtonGeneral>
        </PageFooter>
      }
    >
      <View style={styles.text}>
        <BulletPointList
          title={benefit.cardTitle}
          subtitle={
            member?.ffNumber && tier
              ? `${membership} ${t(copiesForTier[tier])} - #${member.ffNumber}`
              : undefined
          }
          data={benefit.description ?? []}
        />
      </View>
      <ImageCarousel data={benefit.imageUrl ?? []} />
    </Page>
  );
};

interface Props extends PropsOf<'HIGHLIGHT_BENEFIT_DETAIL'> {
  dispatch: AppDispatch;
  language: string;
}

const HighlightBenefitDetail = ({ cardCode, dispatch, language }: Props) => {
  const t = useTranslations();
  const { data, isRetrievingHighlightBenefit, error } = useSelector(
    ({ profileBenefits }: RootState) => profileBenefits.highlightBenefit,
  );
  const retrieve = () => dispatch(retrieveHighlightBenefit(language));
  // A layout effect, so that the error of an earlier request is never painted.
  useLayoutEffect(() => void dispatch(retrieveHighlightBenefit(language)), [dispatch, language]);

  const benefit = data.find(({ tierId }) => tierId === cardCode);
  if (isRetrievingHighlightBenefit) return <LoadingIndicator />;
  if (benefit && !error) return <Benefit benefit={benefit} />;
  return (
    <Page background="white">
      <LoadError text={t('NATIVE_HIGHLIGHT_BENEFIT_DETAIL_ERROR_MESSAGE')} onRetry={retrieve} />
    </Page>
  );
};

HighlightBenefitDetail.navigatorOptions = createTopBar({
  title: 'NATIVE_HIGHLIGHT_BENEFIT_DETAIL_TITLE',
  showClose: true,
});

export default HighlightBenefitDetail;

const styles = StyleSheet.create({
  page: { gap: 24, paddingTop: 20 },
  text: { paddingHorizontal: metrics.padding },
});

import { Image, ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useSelector } from 'react-redux';

import { SignInErrorOverlay } from '#/components/account/sign-in/SignInErrorOverlay';
import AnimatedCachedImage from '#/components/layout/animated-cached-image/AnimatedCachedImage';
import ButtonIcon from '#/components/controls/button-icon/ButtonIcon';
import Link from '#/components/controls/link/Link';
import { LoadingOverlay } from '#/components/page/LoadingOverlay';
import { Strong, Text, useTranslations } from '#/components/text';
import { colors, metrics } from '#/config/theme';
import { images } from '#/config/theme/images';
import type { KeyEnding } from '#/config/texts/translationKeys';
import { useBackPress } from '#/platform/navigation';
import { getRewardsCardImageSource } from '#/services/content/imageUrls';
import type { RootState } from '#/store/asyncActions';

import { BenefitsSlider } from './BenefitsSlider';

declare module '#/config/ScreenProps' {
  interface ScreenProps {
    SUCCESS_ALTIVA_SUBSCRIPTION: Props;
  }
}

interface DetailProps {
  /** The text "Label: value". The prop `value` replaces the part after the colon. */
  text: string;
  value?: string;
}

const Detail = ({ text, value }: DetailProps) => {
  const [label, defaultValue = ''] = text.split(':').map((part) => part.trim());
  return (
    <Text tone="inverse" center>
      {label}: <Strong>{value ?? defaultValue}</Strong>
    </Text>
  );
};

interface Props {
  customerName: string;
  altivaNumber: string;
  onPressClose: () => void;
  onPressProfileLink: () => Promise<unknown>;
}

const SuccessSubscription = (props: Props) => {
  const t = useTranslations();
  const { top, bottom } = useSafeAreaInsets();
  // Back must not return to the form that was just submitted.
  useBackPress(() => {
    props.onPressClose();
    return true;
  });
  const isLoading = useSelector(({ profile }: RootState) => profile.loadingProfile);
  const translate = (key: KeyEnding<'NATIVE_PROFILE_APP_SIGNUP_FORM_'>) =>
    t(`NATIVE_PROFILE_APP_SIGNUP_FORM_${key}`);
  return (
    <View style={[styles.page, { paddingTop: top }]}>
      <View style={styles.panel}>
        <Image
          accessible={false}
          source={images.BOOKING_SEATS_MODAL_BG}
          resizeMode="cover"
          style={styles.background}
        />
        <View style={styles.header}>
          <ButtonIcon icon="CROSS" fontSize={18} lineHeight={18} onPress={props.onPressClose} />
        </View>
        <ScrollView contentContainerStyle={[styles.content, { paddingBottom: 24 + bottom }]}>
          <Text level={2} variant="heading" tone="inverse" center style={styles.title}>
            {props.customerName}
            {translate('TITLE_CONFIRMATION_PAGE')}
          </Text>
          <AnimatedCachedImage source={getRewardsCardImageSource('clasico')} style={styles.card} />
          <View style={styles.details}>
            <Detail text={translate('TITLE_CONFIRMATION_PAGE_LEVEL')} />
            <Detail text={translate('TITLE_CONFIRMATION_PAGE_FFN')} value={props.altivaNumber} />
          </View>
          <BenefitsSlider />
          <Link
            color="WHITE"
            fontSize={metrics.fontMedium}
            fontWeight="MEDIUM"
            onPress={props.onPressProfileLink}
            underline
            underlineColor="WHITE"
          >
            {translate('LINK_CONFIRMATION_PAGE_VISIT_MY_PROFILE')}
          </Link>
        </ScrollView>
      </View>
      {isLoading && <LoadingOverlay />}
      <SignInErrorOverlay />
    </View>
  );
};

SuccessSubscription.navigatorStyle = { navBarHidden: true, statusBarColor: colors.TRANSPARENT };

export default SuccessSubscription;

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.QV_DARK_BLUE },
  panel: {
    flex: 1,
    overflow: 'hidden',
    borderTopLeftRadius: 21,
    borderTopRightRadius: 21,
    backgroundColor: colors.QV_BRAND_BLUE,
  },
  background: { ...StyleSheet.absoluteFill, width: '100%', height: '100%', opacity: 0.35 },
  header: { alignItems: 'flex-end', padding: 14 },
  content: { flexGrow: 1, alignItems: 'center', gap: metrics.isLow ? 16 : 24 },
  title: { width: '90%' },
  card: { width: 219, height: 139, borderRadius: 12 },
  details: { gap: 8, marginBottom: 'auto' },
});

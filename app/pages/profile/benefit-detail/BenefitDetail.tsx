import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { ButtonGeneral } from '#/components/controls/button-general/ButtonGeneral';
import Icon from '#/components/controls/icon/Icon';
import Link from '#/components/controls/link/Link';
import { OverlayFrame } from '#/components/overlays/overlay/OverlayFrame';
import { getAnimationDuration } from '#/components/page/motion';
import { Text, useTranslations } from '#/components/text';
import { NavigationService } from '#/config/NavigationService';
import type { PropsOf } from '#/config/ScreenProps';
import { colors, isGlyphName, metrics } from '#/config/theme';
import type { Benefit } from '#/models/profile/benefits';
import { Gradient } from '#/platform/gradient';
import { openUrl } from '#/platform/open-url';

import { Tag } from '../shared/Tag';

declare module '#/config/ScreenProps' {
  interface ScreenProps {
    MY_PROFILE_BENEFIT_DETAIL: {
      benefit: Benefit;
      isLocked: boolean;
    };
  }
}

const RedeemOptions = ({ benefit }: { benefit: Benefit }) => {
  const t = useTranslations();
  const { redeemPhoneNumber, readMoreUrl, readMoreText } = benefit;
  return (
    <>
      {redeemPhoneNumber && (
        <ButtonGeneral
          type="outline"
          size="small"
          color="QV_MEDIUM_BLUE_ALT"
          iconRight="PHONE_STAND_BY"
          iconColor="QV_MEDIUM_BLUE_ALT"
          iconSize={28}
          iconLineHeight={28}
          onPress={() => openUrl(`tel:${redeemPhoneNumber.replace(/^tel:(\/\/)?/, '')}`)}
        >
          {t('NATIVE_PROFILE_BENEFIT_DETAIL_CALL_TO_REDEEM')}
        </ButtonGeneral>
      )}
      {readMoreUrl && (
        <Link underline onPress={() => openUrl(readMoreUrl)} containerStyles={styles.link}>
          {readMoreText || t('NATIVE_PROFILE_BENEFIT_DETAIL_READ_MORE')}
        </Link>
      )}
    </>
  );
};

const LockedNotice = () => (
  <View style={styles.locked}>
    <Text variant="strong">{useTranslations()('NATIVE_PROFILE_BENEFIT_DETAIL_LOCKED_TITLE')}</Text>
    <Icon name="FARE_SYMBOL_BASIC" color="QV_BRAND_DARK_BLUE" size={22} lineHeight={24} />
  </View>
);

const BenefitDetail = ({
  componentId,
  benefit,
  isLocked,
}: PropsOf<'MY_PROFILE_BENEFIT_DETAIL'>) => {
  const t = useTranslations();
  const { icon, title, subtitle, description, isUpgradeBenefit } = benefit;
  const [isOpen, setIsOpen] = useState(true);
  const close = () => {
    if (!isOpen) return;
    setIsOpen(false);
    // The card disappears first, then the backdrop.
    setTimeout(() => void NavigationService.dismissOverlay(componentId), getAnimationDuration(400));
  };
  return (
    <OverlayFrame
      visible
      ignoresBackdropPress
      isExpanded={isOpen}
      backdropColor={colors.BLACK_70_ALPHA}
      accessibilityLabel={title}
      closeButtonColor="QV_BRAND_BLUE"
      onPress={close}
      onBack={close}
    >
      <View style={styles.content}>
        <Gradient colors={['#5547B3', '#0A78C2']} to="bottom right" style={styles.badge}>
          <Icon
            name={isGlyphName(icon) ? icon : 'CHECK'}
            color="WHITE"
            size={metrics.scale(32)}
            lineHeight={metrics.scale(36)}
          />
        </Gradient>
        {isUpgradeBenefit === '1' && <Tag text={t('NATIVE_PROFILE_BENEFIT_ROW_UPGRADE')} />}
        <View style={styles.titles}>
          <Text level={2} variant="heading">
            {title}
          </Text>
          {subtitle !== '' && <Text variant="strong">{subtitle}</Text>}
        </View>
        <View style={styles.line} />
        <Text>{description}</Text>
        {isLocked && <View style={styles.line} />}
        {isLocked ? <LockedNotice /> : <RedeemOptions benefit={benefit} />}
      </View>
    </OverlayFrame>
  );
};

export default BenefitDetail;

const BADGE_SIZE = 56;

const styles = StyleSheet.create({
  content: { gap: 16, padding: 20 },
  badge: {
    alignItems: 'center',
    justifyContent: 'center',
    width: BADGE_SIZE,
    height: BADGE_SIZE,
    borderRadius: BADGE_SIZE / 2,
  },
  titles: { gap: 4 },
  line: { height: StyleSheet.hairlineWidth, backgroundColor: colors.GREY_LIGHT },
  link: { alignSelf: 'center' },
  locked: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 12 },
});

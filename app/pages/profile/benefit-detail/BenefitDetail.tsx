import { StyleSheet, View } from 'react-native';

import { ButtonGeneral } from '#/components/controls/button-general';
import { Icon } from '#/components/controls/icon';
import { Link } from '#/components/controls/link';
import { OverlayModalWrapper } from '#/components/overlays/overlay-modal-wrapper';
import { Text, useTexts } from '#/components/text';
import { NavigationService } from '#/config/NavigationService';
import type { PropsOf } from '#/config/ScreenProps';
import { colors, isGlyphName, metrics } from '#/config/theme';
import type { Benefit } from '#/models/profile/benefits';
import { Gradient } from '#/platform/gradient';
import { openAddress } from '#/platform/open-address';

import { Tag } from '../shared/Tag';

declare module '#/config/ScreenProps' {
  interface ScreenProps {
    MY_PROFILE_BENEFIT_DETAIL: {
      benefit: Benefit;
      /** Only the next card would give it. */
      isLocked: boolean;
    };
  }
}

/** How a member comes to use a benefit. */
const Use = ({ benefit }: { benefit: Benefit }) => {
  const t = useTexts();
  const { redeemPhoneNumber, readMoreUrl, readMoreText } = benefit;
  return (
    <>
      {redeemPhoneNumber && (
        <ButtonGeneral
          type="outline"
          color="QV_LIGHT_BLUE"
          iconRight="PHONE_STAND_BY"
          iconColor="QV_LIGHT_BLUE"
          iconSize={20}
          iconLineHeight={20}
          onPress={() => openAddress(`tel:${redeemPhoneNumber.replace(/^tel:(\/\/)?/, '')}`)}
        >
          {t('NATIVE_PROFILE_BENEFIT_DETAIL_CALL_TO_REDEEM')}
        </ButtonGeneral>
      )}
      {readMoreUrl && (
        <Link underline onPress={() => openAddress(readMoreUrl)} containerStyles={styles.link}>
          {readMoreText || t('NATIVE_PROFILE_BENEFIT_DETAIL_READ_MORE')}
        </Link>
      )}
    </>
  );
};

const Locked = () => (
  <View style={styles.locked}>
    <Text variant="strong">{useTexts()('NATIVE_PROFILE_BENEFIT_DETAIL_LOCKED_TITLE')}</Text>
    <Icon name="FARE_SYMBOL_BASIC" color="QV_BRAND_DARK_BLUE" size={22} lineHeight={24} />
  </View>
);

/** Tells all of one benefit, over the profile. */
const BenefitDetail = ({
  componentId,
  benefit,
  isLocked,
}: PropsOf<'MY_PROFILE_BENEFIT_DETAIL'>) => {
  const t = useTexts();
  const { icon, title, subtitle, description, isUpgradeBenefit } = benefit;
  return (
    <OverlayModalWrapper
      visible
      accessibilityLabel={title}
      onPress={() => void NavigationService.dismissOverlay(componentId)}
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
        {isLocked ? <Locked /> : <Use benefit={benefit} />}
      </View>
    </OverlayModalWrapper>
  );
};

export default BenefitDetail;

const BADGE = 56;

const styles = StyleSheet.create({
  content: { gap: 16, padding: 20 },
  badge: {
    alignItems: 'center',
    justifyContent: 'center',
    width: BADGE,
    height: BADGE,
    borderRadius: BADGE / 2,
  },
  titles: { gap: 4 },
  line: { height: StyleSheet.hairlineWidth, backgroundColor: colors.GREY_LIGHT },
  link: { alignSelf: 'center' },
  locked: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 12 },
});

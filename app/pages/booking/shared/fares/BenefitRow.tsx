import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import CmsUrlIcon from '#/components/content/cms-url-icon/CmsUrlIcon';
import Markdown from '#/components/content/markdown/Markdown';
import ButtonIcon from '#/components/controls/button-icon/ButtonIcon';
import Touchable from '#/components/controls/touchable/Touchable';
import { flexWithMinTextWidth } from '#/components/layout/flexWithMinTextWidth';
import { useTranslations, variants } from '#/components/text';
import { colors } from '#/config/theme';
import { getFareStyle } from '#/models/booking/brandedFareStyles';
import type { FareBenefit } from '#/services/content/fareBenefits';

interface BenefitRowProps {
  benefit: FareBenefit;
  /** Sets the color of bold text. */
  fareType: string;
  description?: string;
  onHelp?: () => void;
  onPress?: () => void;
}

const BenefitText = ({
  onPress,
  children,
}: Pick<BenefitRowProps, 'onPress'> & { children: ReactNode }) =>
  onPress ? (
    <Touchable onPress={onPress} style={styles.text}>
      {children}
    </Touchable>
  ) : (
    <View style={styles.text}>{children}</View>
  );

export const BenefitRow = (props: BenefitRowProps) => {
  const { benefit, fareType, onHelp, onPress } = props;
  const t = useTranslations();
  const ownDescription = benefit.isAvailable
    ? (props.description ?? benefit.description)
    : benefit.description;
  // A lighter color alone must not be the only sign that a benefit is missing.
  const description =
    ownDescription || (benefit.isAvailable ? '' : t('NATIVE_FARE_BENEFIT_NOT_INCLUDED'));
  const strong = { color: getFareStyle(fareType).accent };
  return (
    <View style={styles.row}>
      <View style={!benefit.isAvailable && styles.faded}>
        <CmsUrlIcon url={benefit.icon} />
      </View>
      <View style={styles.texts}>
        <View style={styles.name}>
          <BenefitText onPress={onPress}>
            <Markdown
              styles={{
                paragraph: benefit.isAvailable ? variants.strong : styles.missing,
                strong,
                em: styles.discount,
              }}
            >
              {benefit.name}
            </Markdown>
          </BenefitText>
          {onHelp && (
            <ButtonIcon
              icon="QUESTION_FULL"
              color="QV_LIGHT_BLUE"
              fontSize={15}
              lineHeight={20}
              width={20}
              height={20}
              accessibilityLabel={`${t('NATIVE_A11Y_HELP')}: ${benefit.name}`}
              onPress={onHelp}
            />
          )}
        </View>
        {description ? (
          <BenefitText onPress={onPress}>
            <Markdown
              styles={{
                paragraph: [styles.description, onPress && styles.link],
                strong,
                em: styles.discount,
              }}
            >
              {description}
            </Markdown>
          </BenefitText>
        ) : null}
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 12 },
  texts: flexWithMinTextWidth,
  name: { flexDirection: 'row', gap: 6 },
  text: { flexShrink: 1 },
  faded: { opacity: 0.5 },
  missing: { color: colors.GREY },
  description: { ...variants.caption, color: colors.GREY },
  link: { color: colors.ALTIVA_LIGHT_BENEFIT, textDecorationLine: 'underline' },
  discount: { color: colors.FARE_ALL_DISCOUNT, fontStyle: 'normal' },
});

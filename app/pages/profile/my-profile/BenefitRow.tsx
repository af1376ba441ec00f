import { StyleSheet, View } from 'react-native';

import Icon from '#/components/controls/icon/Icon';
import Touchable from '#/components/controls/touchable/Touchable';
import { TransitionView } from '#/components/page/motion/TransitionView';
import { Text, useTranslations } from '#/components/text';
import { colors, isGlyphName, metrics } from '#/config/theme';
import type { Benefit } from '#/models/profile/benefits';

import { Tag } from '../shared/Tag';

interface Props {
  benefit: Benefit;
  isLast: boolean;
  animDelayIndex: number;
  onPress: () => unknown;
}

export const BenefitRow = ({ benefit, isLast, animDelayIndex, onPress }: Props) => {
  const t = useTranslations();
  const { icon, isUpgradeBenefit, shortTitle, shortDescription } = benefit;
  return (
    <TransitionView
      from={{ opacity: 0 }}
      to={{ opacity: 1 }}
      duration={400}
      delay={animDelayIndex * 150}
    >
      <Touchable onPress={onPress} style={[styles.row, !isLast && styles.line]}>
        <View style={styles.circle}>
          <Icon
            name={isGlyphName(icon) ? icon : 'CHECK'}
            color="QV_DARK_BLUE_SEATS"
            size={30}
            lineHeight={32}
          />
        </View>
        <View style={styles.text}>
          {isUpgradeBenefit === '1' && <Tag text={t('NATIVE_PROFILE_BENEFIT_ROW_UPGRADE')} />}
          <Text variant="strong">{shortTitle}</Text>
          <Text variant="caption" tone="secondary">
            {shortDescription}
          </Text>
        </View>
        <Text tone="link">{t('NATIVE_PROFILE_BENEFIT_ROW_SEE_CTA')}</Text>
      </Touchable>
    </TransitionView>
  );
};

const { scale } = metrics;

export const ROW_HEIGHT = scale(86);
const CIRCLE_SIZE = scale(53);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: ROW_HEIGHT },
  line: { borderBottomWidth: 1, borderColor: colors.GREY_LIGHT_EXTRA },
  circle: {
    alignItems: 'center',
    justifyContent: 'center',
    width: CIRCLE_SIZE,
    height: CIRCLE_SIZE,
    borderRadius: CIRCLE_SIZE / 2,
    backgroundColor: colors.GREY_BACKGROUND,
  },
  text: { flex: 1, gap: 2 },
});

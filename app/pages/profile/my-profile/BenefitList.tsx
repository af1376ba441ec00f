import { StyleSheet, View } from 'react-native';

import Link from '#/components/controls/link/Link';
import Card from '#/components/layout/card/Card';
import { useLayoutAnimationState } from '#/components/page/motion/useLayoutAnimationState';
import { Text, useTranslations } from '#/components/text';
import type { Benefit } from '#/models/profile/benefits';

import { BenefitRow } from './BenefitRow';

const STEP = 3;

interface Props {
  data: readonly Benefit[];
  title?: string;
  onPress: (benefit: Benefit) => unknown;
}

/** Benefits, three more with each press. */
export const BenefitList = ({ data, title, onPress }: Props) => {
  const t = useTranslations();
  const [shown, setShown] = useLayoutAnimationState(STEP);
  const more = Math.min(data.length - shown, STEP);
  const rows = data.slice(0, shown);
  if (data.length === 0) return null;
  return (
    <View style={styles.list}>
      {title !== undefined && (
        <Text level={2} variant="heading">
          {title}
        </Text>
      )}
      <Card paddingVertical={0} padding={16}>
        {rows.map((benefit, index) => (
          <BenefitRow
            key={benefit.benefitId}
            benefit={benefit}
            isLast={index === rows.length - 1}
            animDelayIndex={index % STEP}
            onPress={() => onPress(benefit)}
          />
        ))}
      </Card>
      {more > 0 && (
        <Link underline containerStyles={styles.more} onPress={() => setShown(shown + more)}>
          {t('NATIVE_PROFILE_BENEFIT_LIST_VIEW_MORE', { n: more })}
        </Link>
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  list: { gap: 12 },
  more: { alignSelf: 'center' },
});

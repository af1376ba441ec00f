import { useEffect, useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';

import ButtonIcon from '#/components/controls/button-icon/ButtonIcon';
import Card from '#/components/layout/card/Card';
import { softShadow } from '#/components/layout/card/softShadow';
import { TransitionView } from '#/components/page/motion/TransitionView';
import { Text, useTranslations } from '#/components/text';
import { Medallia } from '#/config/Medallia';

import { CardImage, Description, SpotButton } from './CobrandCard';
import type { CobrandSpot } from './useCobrandSpot';

/** On lower screens, the card would cover too much of the page. */
const MIN_HEIGHT = 640;
const SURVEY_HEIGHT = 100;
const HIDDEN = { opacity: 0, translateY: 40 };

interface Props {
  spot: CobrandSpot;
  isShown: boolean;
}

export const FloatingCobrandCard = ({ spot, isShown }: Props) => {
  const t = useTranslations();
  const { height } = useWindowDimensions();
  const [isClosed, setIsClosed] = useState(false);
  const [hasSurvey, setHasSurvey] = useState(false);
  useEffect(() => {
    const listener = Medallia.addFormListener((status) =>
      setHasSurvey(status === 'onFormDisplayed'),
    );
    return () => listener.remove();
  }, []);
  if (isClosed || !isShown || height < MIN_HEIGHT) return null;
  return (
    <TransitionView
      from={HIDDEN}
      to={{ opacity: 1, translateY: hasSurvey ? -SURVEY_HEIGHT : 0 }}
      duration={350}
      style={styles.container}
    >
      <Card padding={12} style={[softShadow, styles.row]}>
        <CardImage image={spot.image} width={56} />
        <View style={styles.text}>
          <Text variant="strong">{spot.title}</Text>
          <Description text={spot.text} variant="caption" />
          <SpotButton spot={spot} />
        </View>
        <ButtonIcon
          icon="CROSS"
          color="QV_BRAND_BLUE"
          fontSize={14}
          accessibilityLabel={t('NATIVE_BUTTON_CLOSE')}
          onPress={() => setIsClosed(true)}
        />
      </Card>
    </TransitionView>
  );
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  text: { flex: 1, alignItems: 'flex-start', gap: 4 },
  container: { position: 'absolute', bottom: 12, left: 12, right: 12 },
});

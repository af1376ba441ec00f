import { useEffect, useState } from 'react';
import { StyleSheet, useWindowDimensions } from 'react-native';

import { ButtonIcon } from '#/components/controls/button-icon';
import { Moving } from '#/components/page/motion/Moving';
import { useTexts } from '#/components/text';
import { Medallia } from '#/config/Medallia';

import { CobrandCard } from './CobrandCard';
import type { CobrandSpot } from './useCobrandSpot';

/** On lower screens it would leave too little of the page. */
const MIN_HEIGHT = 640;
const SURVEY_HEIGHT = 100;
const HIDDEN = { opacity: 0, translateY: 40 };

interface Props {
  spot: CobrandSpot;
  /** While false, it waits below the page's edge. */
  isShown: boolean;
}

/** The offer of the payment card above the lower edge of a long page, until somebody closes it. */
export const FloatingCobrandCard = ({ spot, isShown }: Props) => {
  const t = useTexts();
  const { height } = useWindowDimensions();
  const [isClosed, setClosed] = useState(false);
  const [hasSurvey, setSurvey] = useState(false);
  useEffect(() => {
    const listener = Medallia.addFormListener((status) => setSurvey(status === 'onFormDisplayed'));
    return () => listener.remove();
  }, []);
  if (isClosed || !isShown || height < MIN_HEIGHT) return null;
  const close = (
    <ButtonIcon
      icon="CROSS"
      color="QV_BRAND_BLUE"
      fontSize={14}
      accessibilityLabel={t('NATIVE_BUTTON_CLOSE')}
      onPress={() => setClosed(true)}
    />
  );
  return (
    <Moving
      from={HIDDEN}
      to={{ opacity: 1, translateY: hasSurvey ? -SURVEY_HEIGHT : 0 }}
      duration={350}
      style={styles.place}
    >
      <CobrandCard spot={spot} closing={close} />
    </Moving>
  );
};

const styles = StyleSheet.create({
  place: { position: 'absolute', bottom: 12, left: 12, right: 12 },
});

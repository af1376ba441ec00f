import { useEffect, useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import { ButtonGeneral } from '#/components/controls/button-general';
import { Card } from '#/components/layout/card';
import { softShadow } from '#/components/layout/card/softShadow';
import { Strong, Text } from '#/components/text';
import { NavigationService } from '#/config/NavigationService';
import { type CobrandBanner, CmsService } from '#/services/CmsService';
import type { RootState } from '#/store/asyncActions';
import { getLanguage, getMember } from '#/store/sessionSelectors';

interface Spot {
  title: string;
  text: string;
  button: string;
  url: string;
  picture?: string;
}

/** Nothing unless the offer is complete. */
const toSpot = (banner?: CobrandBanner): Spot | undefined => {
  const { TitleCard: title, TextButton: button, Url: url, Description: text } = banner ?? {};
  return title && button && url
    ? { title, button, url, text: text ?? '', picture: banner?.Imagen?.src }
    : undefined;
};

/** A text whose parts between "span" tags are to stand out. */
const Description = ({ text }: { text: string }) => (
  <Text tone="quiet">
    {text.split(/<span>(.*?)<\/span>/i).map((part, index) =>
      index % 2 === 1 ? (
        <Strong key={index} tone="good">
          {part}
        </Strong>
      ) : (
        part
      ),
    )}
  </Text>
);

export interface CobrandAffiliationSpotsProps {
  componentId: string;
  /** The purchase that has just ended: of check-in, manage booking or a new booking. */
  flow: 'cki' | 'myb' | 'bkn';
}

/** Offers the airline's payment card after a purchase, to who has none yet. */
export const CobrandAffiliationSpots = ({ componentId, flow }: CobrandAffiliationSpotsProps) => {
  const language = useSelector(getLanguage);
  const hasCard = useSelector((state: RootState) =>
    Boolean(getMember(state)?.account.cobrandCardCollection.items.length),
  );
  const [spot, setSpot] = useState<Spot>();
  useEffect(() => {
    let isCurrent = true;
    if (!hasCard) {
      void CmsService.getCobrandSpot(language, flow).then(
        ([banner]) => isCurrent && setSpot(toSpot(banner)),
      );
    }
    return () => {
      isCurrent = false;
    };
  }, [hasCard, language, flow]);

  if (hasCard || !spot) return null;
  const open = () =>
    NavigationService.push(componentId, {
      screen: 'PROMOTIONS_DETAILS',
      passProps: { url: spot.url },
    });
  return (
    <Card padding={16} style={[softShadow, styles.card]}>
      <View style={styles.head}>
        {spot.picture && (
          <Image source={{ uri: spot.picture }} resizeMode="contain" style={styles.picture} />
        )}
        <Text level={2} variant="title" style={styles.title}>
          {spot.title}
        </Text>
      </View>
      <Description text={spot.text} />
      <ButtonGeneral requireInternet type="outline" color="QV_LIGHT_BLUE" onPress={open}>
        {spot.button}
      </ButtonGeneral>
    </Card>
  );
};

const styles = StyleSheet.create({
  card: { gap: 12 },
  head: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  picture: { width: 72, height: 46 },
  title: { flex: 1 },
});

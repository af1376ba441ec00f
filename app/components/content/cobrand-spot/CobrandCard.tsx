import type { ReactNode } from 'react';
import { Image, StyleSheet, View } from 'react-native';

import { ButtonGeneral } from '#/components/controls/button-general';
import { Card } from '#/components/layout/card';
import { softShadow } from '#/components/layout/card/softShadow';
import { Strong, Text } from '#/components/text';
import { NavigationService } from '#/config/NavigationService';
import { useScreenId } from '#/platform/navigation';
import { contentPicture } from '#/services/content/pictureAddresses';

import type { CobrandSpot } from './useCobrandSpot';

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

interface Props {
  spot: CobrandSpot;
  /** At the end of the title. */
  closing?: ReactNode;
}

/** Offers the airline's payment card. */
export const CobrandCard = ({ spot, closing }: Props) => {
  const componentId = useScreenId();
  const open = () =>
    NavigationService.push(componentId, {
      screen: 'PROMOTIONS_DETAILS',
      passProps: { url: spot.url },
    });
  return (
    <Card padding={16} style={[softShadow, styles.card]}>
      <View style={styles.head}>
        {spot.picture && (
          <Image
            source={contentPicture(spot.picture)}
            resizeMode="contain"
            style={styles.picture}
          />
        )}
        <Text level={2} variant="title" style={styles.title}>
          {spot.title}
        </Text>
        {closing}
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

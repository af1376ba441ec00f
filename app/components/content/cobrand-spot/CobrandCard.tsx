import { Image, StyleSheet, View } from 'react-native';

import { ButtonGeneral } from '#/components/controls/button-general';
import { Card } from '#/components/layout/card';
import { softShadow } from '#/components/layout/card/softShadow';
import { Strong, Text, type TextVariant } from '#/components/text';
import { NavigationService } from '#/config/NavigationService';
import { showNoInternetMessage } from '#/config/showNoInternetMessage';
import { isConnected } from '#/platform/network';
import { useScreenId } from '#/platform/navigation';
import { contentPicture } from '#/services/content/pictureAddresses';

import type { CobrandSpot } from './useCobrandSpot';

const HEIGHT_OF_WIDTH = 0.64;

/** A text whose parts between "span" tags are to stand out. */
export const Description = ({ text, variant }: { text: string; variant?: TextVariant }) => (
  <Text tone="quiet" variant={variant}>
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

export const CardPicture = ({ picture, width }: { picture?: string; width: number }) =>
  picture && (
    <Image
      source={contentPicture(picture)}
      resizeMode="contain"
      style={{ width, height: width * HEIGHT_OF_WIDTH }}
    />
  );

/** Leads to the page about the card. */
export const useOpenSpot = ({ url }: CobrandSpot) => {
  const componentId = useScreenId();
  return () =>
    isConnected()
      ? NavigationService.push(componentId, { screen: 'PROMOTIONS_DETAILS', passProps: { url } })
      : showNoInternetMessage();
};

/** Offers the airline's payment card. */
export const CobrandCard = ({ spot }: { spot: CobrandSpot }) => {
  const open = useOpenSpot(spot);
  return (
    <Card padding={16} style={[softShadow, styles.card]}>
      <View style={styles.head}>
        <CardPicture picture={spot.picture} width={72} />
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
  title: { flex: 1 },
});

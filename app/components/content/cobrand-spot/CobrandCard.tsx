import { useEffect, useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';

import { ButtonGeneral } from '#/components/controls/button-general/ButtonGeneral';
import ButtonIcon from '#/components/controls/button-icon/ButtonIcon';
import Card from '#/components/layout/card/Card';
import { softShadow } from '#/components/layout/card/softShadow';
import { HighlightedParts, Text, type TextVariant } from '#/components/text';
import { NavigationService } from '#/config/NavigationService';
import { showNoInternetMessage } from '#/config/showNoInternetMessage';
import { isConnected } from '#/platform/network';
import { colors } from '#/config/theme';
import { useScreenId } from '#/platform/navigation';
import { preloadImage } from '#/platform/image';
import { getContentImageSource } from '#/services/content/imageUrls';

import type { CobrandSpot } from './useCobrandSpot';

const HEIGHT_TO_WIDTH = 0.64;

export const Description = ({ text, variant }: { text: string; variant?: TextVariant }) => (
  <Text tone="secondary" variant={variant}>
    <HighlightedParts parts={text.split(/<span>(.*?)<\/span>/i)} />
  </Text>
);

export const CardImage = ({ image, width }: { image?: string; width: number }) =>
  image && (
    <Image
      source={getContentImageSource(image)}
      resizeMode="contain"
      style={{ width, height: width * HEIGHT_TO_WIDTH }}
    />
  );

const useOpenSpot = ({ url }: CobrandSpot) => {
  const componentId = useScreenId();
  return () =>
    isConnected()
      ? NavigationService.push(componentId, { screen: 'PROMOTIONS_DETAILS', passProps: { url } })
      : showNoInternetMessage();
};

const useIsPortrait = (image?: string): boolean => {
  const [portraitImage, setPortraitImage] = useState<string>();
  useEffect(() => {
    if (!image) return;
    void preloadImage(getContentImageSource(image)).then(
      (size) => size && size.height > size.width && setPortraitImage(image),
    );
  }, [image]);
  return image !== undefined && portraitImage === image;
};

export const SpotButton = ({ spot }: { spot: CobrandSpot }) => (
  <ButtonGeneral
    requireInternet
    size="small"
    color="QV_LIGHT_BLUE"
    style={styles.button}
    accessibilityLabel={`${spot.button}: ${spot.title}`}
    onPress={useOpenSpot(spot)}
  >
    {spot.button}
  </ButtonGeneral>
);

export const CobrandCard = ({ spot }: { spot: CobrandSpot }) => {
  const open = useOpenSpot(spot);
  const border = spot.isForBookings && styles.bordered;
  if (useIsPortrait(spot.image)) {
    return (
      <Card padding={16} style={[softShadow, styles.header, border]}>
        <Image
          source={getContentImageSource(spot.image ?? '')}
          resizeMode="contain"
          style={styles.portraitImage}
        />
        <View style={styles.title}>
          <Text level={2} variant="strong">
            {spot.title}
          </Text>
          <Description text={spot.text} variant="caption" />
        </View>
        <ButtonIcon
          icon="ARROW_RIGHT_2"
          color="QV_LIGHT_BLUE"
          fontSize={20}
          accessibilityLabel={spot.button}
          onPress={open}
        />
      </Card>
    );
  }
  return (
    <Card padding={16} style={[softShadow, styles.card, border]}>
      <View style={styles.header}>
        <CardImage image={spot.image} width={72} />
        <Text level={2} variant="title" style={styles.title}>
          {spot.title}
        </Text>
      </View>
      <Description text={spot.text} />
      <SpotButton spot={spot} />
    </Card>
  );
};

const styles = StyleSheet.create({
  card: { gap: 12 },
  button: { alignSelf: 'flex-start' },
  bordered: { borderWidth: 1, borderColor: colors.QV_LIGHT_BLUE },
  header: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  title: { flex: 1 },
  portraitImage: { width: 33, height: 65 },
});

import { useState } from 'react';
import { Animated, Image, View } from 'react-native';

import { TipsLoadingIndicator } from '#/components/booking/TipsLoadingIndicator';
import { AnimatedCachedImage } from '#/components/layout/animated-cached-image';
import { ButtonGeneral } from '#/components/controls/button-general';
import { Card } from '#/components/layout/card';
import { LoadingIndicator } from '#/components/page/LoadingIndicator';
import { FittedImage } from '#/components/layout/FittedImage';
import { OverlayBigHeaderModalWrapper } from '#/components/overlays/overlay-big-header-modal-wrapper';
import { OverlayModalWrapper } from '#/components/overlays/overlay-modal-wrapper';
import { OverlayWarning } from '#/components/overlays/OverlayWarning';
import { ScanWarning } from '#/components/overlays/ScanWarning';
import { Skeleton } from '#/components/page/Skeleton';
import * as SvgIcons from '#/components/controls/svg-icons';
import { Text } from '#/components/text';
import { colors, global } from '#/config/theme';
import { type ImageKey, images } from '#/config/theme/images';

import type { Words } from './samples';
import { Row, Section } from './Section';
import { styles } from './Storybook.styles';

type OverlayName = 'title' | 'warning' | 'picture' | 'header' | 'scan';

export const Cards = ({ words }: { words: Words }) => {
  const [shown, setShown] = useState<OverlayName>();
  const close = () => setShown(undefined);
  const opener = (name: OverlayName, label: string) => (
    <ButtonGeneral type="outline" color="QV_LIGHT_BLUE" onPress={() => setShown(name)}>
      {label}
    </ButtonGeneral>
  );
  return (
    <Section title={words.cards}>
      <Card padding={16} style={[global.deepShadow, styles.card]}>
        <Text variant="title">{words.boarding}</Text>
        <Text tone="quiet">{words.gate}</Text>
      </Card>
      <Card padding={16} color={colors.QV_LIGHT_BLUE_ULTRA}>
        <Text tone="quiet">{words.bagsText}</Text>
      </Card>
      {opener('title', words.withTitle)}
      {opener('warning', words.withWarning)}
      {opener('picture', words.withPicture)}
      {opener('header', words.withHeader)}
      {opener('scan', words.afterScan)}

      <OverlayModalWrapper
        visible={shown === 'title'}
        title={words.bags}
        icon="LUGGAGE"
        iconSize={28}
        onPress={close}
      >
        <Text tone="quiet" style={styles.overlayText}>
          {words.bagsText}
        </Text>
      </OverlayModalWrapper>
      <OverlayWarning
        visible={shown === 'warning'}
        title={words.seatGone}
        description={words.seatGoneText}
        buttonRed={words.chooseSeat}
        actionRedButton={close}
        buttonWhite={words.keepSeat}
        actionWhiteButton={close}
      />
      <OverlayWarning
        visible={shown === 'picture'}
        haveSeat
        isShowWhite
        title={words.seatGone}
        description={words.seatGoneText}
        buttonRed={words.chooseSeat}
        actionRedButton={close}
        buttonWhite={words.keepSeat}
        actionWhiteButton={close}
      />
      <ScanWarning
        isVisible={shown === 'scan'}
        title={words.seatGone}
        subtitle={words.seatGoneText}
        cancelMessage={words.keepSeat}
        okMessage={words.chooseSeat}
        handleCancel={close}
        handleAccepted={close}
      />
      <OverlayBigHeaderModalWrapper
        visible={shown === 'header'}
        title={words.session}
        showCancel
        onPress={close}
        onCancelPress={close}
      >
        <View style={[styles.overlayText, styles.underHeader]}>
          <Text tone="quiet">{words.sessionText}</Text>
          <ButtonGeneral onPress={close} style={styles.overlayButton}>
            {words.continue}
          </ButtonGeneral>
        </View>
      </OverlayBigHeaderModalWrapper>
    </Section>
  );
};

export const Waits = ({ words }: { words: Words }) => (
  <Section title={words.waits}>
    <View style={styles.loading}>
      <LoadingIndicator />
    </View>
    <View style={styles.tips}>
      <TipsLoadingIndicator index={3} onFlowExit={() => undefined} />
    </View>
    <View style={styles.skeletons}>
      <Skeleton height={22} width="45%" />
      <Skeleton height={14} />
      <Skeleton height={14} width="70%" />
    </View>
  </Section>
);

const pictureKeys: readonly ImageKey[] = [
  'NO_OPERATED_BY_QV',
  'ZERO_TRIPS',
  'PROFILE_COBRAND_CARD_CLUB_ALTIVA_GOLD',
  'FARE_DETAILS_ALTIVA',
];
const smallPictureKeys: readonly ImageKey[] = [
  'PAYMENT_METHOD_VISA',
  'PAYMENT_METHOD_CARNET',
  'ALTIVA_FARE_ICON',
  'CARDS_WARNING',
  'SEAT_QV_PLUS',
  'MX',
  'CA',
];

/** A picture that fades in, as the headers of the app do. */
const FadingPicture = ({ name }: { name: ImageKey }) => {
  const [opacity] = useState(() => new Animated.Value(0));
  const show = () =>
    Animated.timing(opacity, { toValue: 1, duration: 350, useNativeDriver: false }).start();
  return (
    <AnimatedCachedImage
      source={images[name]}
      onLoad={show}
      style={[styles.picture, { opacity }]}
    />
  );
};

export const Pictures = ({ words }: { words: Words }) => (
  <Section title={words.pictures}>
    {pictureKeys.map((key) => (
      <FadingPicture key={key} name={key} />
    ))}
    <FittedImage source={images.ZERO_TRIPS} />
    <Row>
      {smallPictureKeys.map((key) => (
        <Image key={key} source={images[key]} resizeMode="contain" style={styles.smallPicture} />
      ))}
    </Row>
  </Section>
);

const { KorvelBlue, KorvelWhite, ...plainIcons } = SvgIcons;

export const Vectors = ({ words }: { words: Words }) => (
  <Section title={words.vectors}>
    <Row>
      <KorvelBlue width={60} height={35} />
      <View style={styles.dark}>
        <KorvelWhite />
      </View>
    </Row>
    <Row>
      {Object.entries(plainIcons).map(([name, VectorIcon]) => (
        <VectorIcon key={name} accessibilityLabel={name} />
      ))}
    </Row>
  </Section>
);

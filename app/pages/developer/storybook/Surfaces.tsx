/*
 * Shows cards with the overlays they can open, loading placeholders, pictures and vector icons.
 * The overlays share a single state value naming the one that is open, so opening and closing is a
 * matter of setting or clearing that name. Pictures are looked up by key in the theme's image
 * table, and the large ones fade in once loaded. The vector section lists whatever the icon module
 * exports, with two exceptions drawn by hand.
 */
import { useState } from 'react';
import { Animated, Image, View } from 'react-native';

import { TipsLoadingIndicator } from '#/components/booking/TipsLoadingIndicator';
import AnimatedCachedImage from '#/components/layout/animated-cached-image/AnimatedCachedImage';
import { ButtonGeneral } from '#/components/controls/button-general/ButtonGeneral';
import Card from '#/components/layout/card/Card';
import { LoadingIndicator } from '#/components/page/LoadingIndicator';
import { FittedImage } from '#/components/layout/FittedImage';
import OverlayBigHeaderModalWrapper from '#/components/overlays/overlay-big-header-modal-wrapper/OverlayBigHeaderModalWrapper';
import OverlayModalWrapper from '#/components/overlays/overlay-modal-wrapper/OverlayModalWrapper';
import { OverlayWarning } from '#/components/overlays/OverlayWarning';
import { ScanWarning } from '#/components/overlays/ScanWarning';
import { Skeleton } from '#/components/page/Skeleton';
import * as SvgIcons from '#/components/controls/svg-icons';
import { Text } from '#/components/text';
import { colors, global } from '#/config/theme';
import { type ImageKey, images } from '#/config/theme/images';

import type { SampleTexts } from './sampleTexts';
import { Row, Section } from './Section';
import { styles } from './Storybook.styles';

/**
 * One name per overlay on the page. To add an overlay, extend this union, add an `opener` button
 * and compare `shown` with the new name.
 */
type OverlayName = 'title' | 'warning' | 'picture' | 'header' | 'scan';

export const Cards = ({ texts }: { texts: SampleTexts }) => {
  // Undefined means no overlay is open. Holding one name instead of five booleans makes it
  // impossible for two to be visible together.
  const [shown, setShown] = useState<OverlayName>();
  // Shared by the overlays' buttons, so accepting and cancelling both just dismiss the overlay.
  const close = () => setShown(undefined);
  // A helper that returns a button, called as a function and not used as a component. Pressing the
  // one made by opener('scan', …) sets `shown` to 'scan', which makes ScanWarning visible and the
  // other comparisons false.
  const opener = (name: OverlayName, label: string) => (
    <ButtonGeneral type="outline" color="QV_LIGHT_BLUE" onPress={() => setShown(name)}>
      {label}
    </ButtonGeneral>
  );
  // The overlays stay in the tree and are toggled by their visibility props. OverlayWarning
  // appears twice with the same texts: the 'picture' one adds `haveSeat` and `isShowWhite` to show
  // the other variant.
  return (
    <Section title={texts.cards}>
      <Card padding={16} style={[global.deepShadow, styles.card]}>
        <Text variant="title">{texts.boarding}</Text>
        <Text tone="secondary">{texts.gate}</Text>
      </Card>
      <Card padding={16} color={colors.QV_LIGHT_BLUE_ULTRA}>
        <Text tone="secondary">{texts.bagsText}</Text>
      </Card>
      {opener('title', texts.withTitle)}
      {opener('warning', texts.withWarning)}
      {opener('picture', texts.withPicture)}
      {opener('header', texts.withHeader)}
      {opener('scan', texts.afterScan)}

      <OverlayModalWrapper
        visible={shown === 'title'}
        title={texts.bags}
        icon="LUGGAGE"
        iconSize={28}
        onPress={close}
      >
        <Text tone="secondary" style={styles.overlayText}>
          {texts.bagsText}
        </Text>
      </OverlayModalWrapper>
      <OverlayWarning
        visible={shown === 'warning'}
        title={texts.seatGone}
        description={texts.seatGoneText}
        buttonRed={texts.chooseSeat}
        actionRedButton={close}
        buttonWhite={texts.keepSeat}
        actionWhiteButton={close}
      />
      <OverlayWarning
        visible={shown === 'picture'}
        haveSeat
        isShowWhite
        title={texts.seatGone}
        description={texts.seatGoneText}
        buttonRed={texts.chooseSeat}
        actionRedButton={close}
        buttonWhite={texts.keepSeat}
        actionWhiteButton={close}
      />
      <ScanWarning
        isVisible={shown === 'scan'}
        title={texts.seatGone}
        subtitle={texts.seatGoneText}
        cancelMessage={texts.keepSeat}
        okMessage={texts.chooseSeat}
        handleCancel={close}
        handleAccepted={close}
      />
      <OverlayBigHeaderModalWrapper
        visible={shown === 'header'}
        title={texts.session}
        showCancel
        onPress={close}
        onCancelPress={close}
      >
        <View style={[styles.overlayText, styles.underHeader]}>
          <Text tone="secondary">{texts.sessionText}</Text>
          <ButtonGeneral onPress={close} style={styles.overlayButton}>
            {texts.continue}
          </ButtonGeneral>
        </View>
      </OverlayBigHeaderModalWrapper>
    </Section>
  );
};

/**
 * The two indicators sit in fixed-height boxes from the shared styles, and the no-op `onFlowExit`
 * means leaving the tips does nothing here. The skeletons vary in height and width to look like
 * lines of text, the middle one using the component's own default width.
 */
export const LoadingStates = ({ texts }: { texts: SampleTexts }) => (
  <Section title={texts.waits}>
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

/**
 * Large pictures, drawn at full width and 180 high. The ImageKey type makes a renamed or removed
 * image a compile error here.
 */
const imageKeys: readonly ImageKey[] = [
  'NO_OPERATED_BY_QV',
  'ZERO_TRIPS',
  'PROFILE_COBRAND_CARD_CLUB_ALTIVA_GOLD',
  'FARE_DETAILS_ALTIVA',
];
/**
 * Small pictures, each drawn in a 44 by 44 box with `contain`, so different proportions fit
 * without being cropped or stretched.
 */
const smallImageKeys: readonly ImageKey[] = [
  'PAYMENT_METHOD_VISA',
  'PAYMENT_METHOD_CARNET',
  'ALTIVA_FARE_ICON',
  'CARDS_WARNING',
  'SEAT_QV_PLUS',
  'MX',
  'CA',
];

/**
 * A component of its own because each picture needs a separate opacity value; calling useState
 * inside the map in Images would break the rules of hooks.
 */
const FadingImage = ({ name }: { name: ImageKey }) => {
  // Starts at 0, so the picture is invisible until `onLoad` fires, yet its 180-high space is
  // already reserved and the layout doesn't jump.
  const [opacity] = useState(() => new Animated.Value(0));
  // Takes opacity from 0 to 1 in 350 ms, started by the image's load event and not on mount, so
  // the fade isn't spent while the picture is still loading.
  const show = () =>
    Animated.timing(opacity, { toValue: 1, duration: 350, useNativeDriver: false }).start();
  return (
    <AnimatedCachedImage source={images[name]} onLoad={show} style={[styles.image, { opacity }]} />
  );
};

/**
 * ZERO_TRIPS appears twice on purpose of comparison: once in the fixed-height fading style and
 * once through FittedImage, which gets no size from here.
 */
export const Images = ({ texts }: { texts: SampleTexts }) => (
  <Section title={texts.pictures}>
    {imageKeys.map((key) => (
      <FadingImage key={key} name={key} />
    ))}
    <FittedImage source={images.ZERO_TRIPS} />
    <Row>
      {smallImageKeys.map((key) => (
        <Image key={key} source={images[key]} resizeMode="contain" style={styles.smallPicture} />
      ))}
    </Row>
  </Section>
);

/**
 * Takes out the two icons that need special placing, one with an explicit size and one on a dark
 * background. The rest are drawn by looping over the module's exports, so a new icon shows up
 * without a change here, provided each export is a component that can render with just an
 * `accessibilityLabel`.
 */
const { KorvelBlue, KorvelWhite, ...plainIcons } = SvgIcons;

export const Vectors = ({ texts }: { texts: SampleTexts }) => (
  <Section title={texts.vectors}>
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

/*
 * Shows a warning inside `OverlayModalWrapper`, with either a text body or a picture body above
 * one set of buttons. `haveSeat` makes that choice and also moves the title: the wrapper shows it
 * for a text warning, the picture body for a picture warning. The parent controls `visible`, and a
 * button press only calls the parent's action, so the warning stays until the parent changes that
 * prop.
 */
import { memo, type ReactNode } from 'react';
import { Image, ScrollView, StyleSheet, Text, View } from 'react-native';

import { images, metrics } from '#/config/theme';

import { ButtonGeneral } from '#/components/controls/button-general';
import { OverlayModalWrapper } from '../overlay-modal-wrapper';
import { Touchable } from '#/components/controls/touchable';
import { main } from './overlay.styles';

export interface OverlayWarningProps {
  visible?: boolean;
  /**
   * Only a plain string also becomes the accessibility label. An element as the title leaves the
   * label undefined.
   */
  title?: ReactNode;
  description?: ReactNode;
  /** A longer text that scrolls below the description. */
  list?: ReactNode;
  buttonRed?: string;
  actionRedButton?: () => unknown;
  buttonWhite?: string;
  actionWhiteButton?: () => unknown;
  /**
   * Applies only to the text body, where `OverlayWarning` turns it on unless the caller passes
   * false.
   */
  isDescriptionIndentedGrey?: boolean;
  /** Shows a picture of a seat in place of the warning sign. */
  haveSeat?: boolean;
  /** The second button also shows as a link above the main one. */
  isShowWhite?: boolean;
  /** In place of the picture that goes with `isShowWhite`. */
  picture?: 'SEAT_PROMPT_WITH_COST' | 'SEAT_PROMPT_WITHOUT_SEAT';
}

/**
 * The default of `picture` reads `isShowWhite`, so `isShowWhite` must stay before it in the
 * parameter list. `list` is not drawn here.
 */
const PictureBody = ({
  title,
  description,
  isShowWhite,
  picture = isShowWhite ? 'SEAT_PROMPT_WITH_COST' : 'SEAT_PROMPT_WITHOUT_SEAT',
}: OverlayWarningProps) => (
  <View style={main.containerImage}>
    <Image source={images[picture]} resizeMode="contain" style={styles.picture} />
    {title ? (
      <Text role="heading" aria-level={2} style={main.textTitle}>
        {title}
      </Text>
    ) : null}
    {description ? <Text style={main.textDescription}>{description}</Text> : null}
  </View>
);

const TextBody = ({ description, list, isDescriptionIndentedGrey }: OverlayWarningProps) => {
  // The later style wins, so the grey variant replaces size, line height and colour but keeps the
  // margins of `main.text`. Its `paddingLeft` also beats the shared `paddingHorizontal`, which
  // still sets the right side.
  const textStyle = [main.text, isDescriptionIndentedGrey && main.textIndentedGrey];
  return (
    <View>
      {description ? <Text style={textStyle}>{description}</Text> : null}
      {list ? (
        <ScrollView nestedScrollEnabled style={main.textContainer}>
          <Text style={textStyle}>{list}</Text>
        </ScrollView>
      ) : null}
    </View>
  );
};

/**
 * `buttonWhite` can appear twice: as a link when `isShowWhite` is set, and as an outline button
 * when `haveSeat` is not. With both labels and only `isShowWhite`, the order is link, red button,
 * outline button. With `haveSeat` alone, the white label is not shown at all.
 */
const Buttons = (props: OverlayWarningProps) => {
  const { buttonRed, actionRedButton, buttonWhite, actionWhiteButton } = props;
  const { haveSeat, isShowWhite } = props;
  // An empty label counts as no button, here and in the conditions below.
  const hasBoth = Boolean(buttonRed && buttonWhite);

  return (
    <View style={haveSeat ? main.containerButtons : main.wrapperButtons}>
      {isShowWhite && buttonWhite ? (
        <Touchable onPress={actionWhiteButton} style={styles.link}>
          <Text style={main.buttonWhiteText}>{buttonWhite}</Text>
        </Touchable>
      ) : null}
      {hasBoth && !isShowWhite ? null : <View style={main.seperator} />}
      {buttonRed ? (
        <ButtonGeneral
          sizeText="big"
          style={isShowWhite ? main.marginTop : main.notMarginTop}
          onPress={actionRedButton}
        >
          {buttonRed}
        </ButtonGeneral>
      ) : null}
      {hasBoth && !haveSeat ? <View style={main.seperator} /> : null}
      {buttonWhite && !haveSeat ? (
        <ButtonGeneral
          type="outline"
          color="QV_LIGHT_BLUE"
          borderColor="QV_LIGHT_BLUE"
          sizeText="big"
          onPress={actionWhiteButton}
        >
          {buttonWhite}
        </ButtonGeneral>
      ) : null}
    </View>
  );
};

/** A warning that a person leaves only by one of its buttons. */
const OverlayWarning = ({
  visible = false,
  isDescriptionIndentedGrey = true,
  ...texts
}: OverlayWarningProps) => (
  <OverlayModalWrapper
    visible={visible}
    icon="WARNING"
    iconSize={metrics.getScaledRoundedValue(35)}
    showClose={false}
    title={texts.haveSeat ? undefined : texts.title}
    accessibilityLabel={typeof texts.title === 'string' ? texts.title : undefined}
  >
    <View style={main.wrapper}>
      {texts.haveSeat ? (
        <PictureBody {...texts} />
      ) : (
        <TextBody {...texts} isDescriptionIndentedGrey={isDescriptionIndentedGrey} />
      )}
      <Buttons {...texts} />
    </View>
  </OverlayModalWrapper>
);

const styles = StyleSheet.create({
  picture: { width: 180 * metrics.scaleCoefficient, height: 140 * metrics.scaleCoefficient },
  link: { minHeight: 44, justifyContent: 'center' },
});

/**
 * The comparison is shallow, so a parent that passes new action functions or new elements on each
 * render still renders the warning again.
 */
export default memo(OverlayWarning);

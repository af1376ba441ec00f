import { memo, type ReactNode } from 'react';
import { Image, ScrollView, StyleSheet, View } from 'react-native';

import { ButtonGeneral } from '#/components/controls/button-general/ButtonGeneral';
import Touchable from '#/components/controls/touchable/Touchable';
import { Text } from '#/components/text';
import { colors, metrics } from '#/config/theme';
import { images } from '#/config/theme/images';

import { areBothHidden } from './overlay/OverlayFrame';
import OverlayModalWrapper from './overlay-modal-wrapper/OverlayModalWrapper';

export interface OverlayWarningProps {
  visible?: boolean;
  title?: ReactNode;
  description?: ReactNode;
  list?: ReactNode;
  buttonRed?: string;
  actionRedButton?: () => unknown;
  buttonWhite?: string;
  actionWhiteButton?: () => unknown;
  isDescriptionIndentedGrey?: boolean;
  onPress?: () => void;
  haveSeat?: boolean;
  /** Also shows `buttonWhite` as a link above the main button. */
  isShowWhite?: boolean;
  image?: 'SEAT_PROMPT_WITH_COST' | 'SEAT_PROMPT_WITHOUT_SEAT';
}

const ImageBody = ({
  title,
  description,
  isShowWhite,
  image = isShowWhite ? 'SEAT_PROMPT_WITH_COST' : 'SEAT_PROMPT_WITHOUT_SEAT',
}: OverlayWarningProps) => (
  <View style={styles.scene}>
    <Image source={images[image]} resizeMode="contain" style={styles.image} />
    {title ? (
      <Text variant="heading" size={25} level={2} center>
        {title}
      </Text>
    ) : null}
    {description ? (
      <Text variant="lead" size={19} center>
        {description}
      </Text>
    ) : null}
  </View>
);

const TextBody = ({ description, list, isDescriptionIndentedGrey }: OverlayWarningProps) => {
  const textProps = isDescriptionIndentedGrey
    ? ({ variant: 'body', tone: 'secondary' } as const)
    : ({ variant: 'lead', tone: 'default' } as const);
  const style = [styles.text, isDescriptionIndentedGrey && styles.indented];
  return (
    <View>
      {description ? (
        <Text {...textProps} style={style}>
          {description}
        </Text>
      ) : null}
      {list ? (
        <ScrollView nestedScrollEnabled style={styles.list}>
          <Text {...textProps} style={style}>
            {list}
          </Text>
        </ScrollView>
      ) : null}
    </View>
  );
};

const Buttons = (props: OverlayWarningProps) => {
  const { buttonRed, actionRedButton, buttonWhite, actionWhiteButton } = props;
  const { haveSeat, isShowWhite } = props;
  return (
    <View style={[styles.buttons, !haveSeat && styles.ruled]}>
      {isShowWhite && buttonWhite ? (
        <Touchable onPress={actionWhiteButton} style={styles.link}>
          <Text variant="lead" size={18} tone="link" center style={styles.underlined}>
            {buttonWhite}
          </Text>
        </Touchable>
      ) : null}
      {buttonRed ? (
        <ButtonGeneral size="big" onPress={actionRedButton}>
          {buttonRed}
        </ButtonGeneral>
      ) : null}
      {buttonWhite && !haveSeat ? (
        <ButtonGeneral type="outline" color="QV_LIGHT_BLUE" size="big" onPress={actionWhiteButton}>
          {buttonWhite}
        </ButtonGeneral>
      ) : null}
    </View>
  );
};

const OverlayWarningView = ({
  visible = false,
  isDescriptionIndentedGrey = true,
  onPress,
  ...content
}: OverlayWarningProps) => (
  <OverlayModalWrapper
    visible={visible}
    onPress={onPress}
    icon="WARNING"
    iconSize={ICON_SIZE}
    showClose={false}
    title={content.haveSeat ? undefined : content.title}
    accessibilityLabel={typeof content.title === 'string' ? content.title : undefined}
  >
    <View>
      {content.haveSeat ? (
        <ImageBody {...content} />
      ) : (
        <TextBody {...content} isDescriptionIndentedGrey={isDescriptionIndentedGrey} />
      )}
      <Buttons {...content} />
    </View>
  </OverlayModalWrapper>
);

const ICON_SIZE = metrics.getScaledRoundedValue(35);

const styles = StyleSheet.create({
  scene: { alignItems: 'center', gap: 12, paddingTop: 32, paddingHorizontal: 20 },
  image: { width: 180 * metrics.scaleCoefficient, height: 140 * metrics.scaleCoefficient },
  text: { marginBottom: 20, paddingHorizontal: 20 },
  indented: { paddingLeft: 20 + ICON_SIZE + 15 * metrics.scaleCoefficient },
  list: { height: 200 },
  buttons: { gap: 12, padding: 20 },
  ruled: { borderTopWidth: 1, borderTopColor: colors.GREY_LIGHT_EXTRA },
  link: { justifyContent: 'center', minHeight: 44 },
  underlined: { textDecorationLine: 'underline' },
});

export const OverlayWarning = memo(OverlayWarningView, areBothHidden);

import { useState } from 'react';
import { View } from 'react-native';

import ButtonFlat from '#/components/controls/button-flat/ButtonFlat';
import ButtonFooter from '#/components/controls/button-footer/ButtonFooter';
import { ButtonGeneral } from '#/components/controls/button-general/ButtonGeneral';
import ButtonIcon from '#/components/controls/button-icon/ButtonIcon';
import ExpandableBox from '#/components/layout/expandable-box/ExpandableBox';
import Icon from '#/components/controls/icon/Icon';
import IconRound from '#/components/controls/icon-round/IconRound';
import InputText from '#/components/form/input-text/InputText';
import Link from '#/components/controls/link/Link';
import NumberInput from '#/components/controls/number-input/NumberInput';
import { Text } from '#/components/text';

import type { SampleTexts } from './sampleTexts';
import { Row, Section } from './Section';
import { styles } from './Storybook.styles';

const noop = (): void => undefined;

export const Buttons = ({ texts }: { texts: SampleTexts }) => (
  <Section title={texts.buttons}>
    <ButtonGeneral onPress={noop}>{texts.continue}</ButtonGeneral>
    <ButtonGeneral onPress={noop} type="outline" color="QV_LIGHT_BLUE">
      {texts.details}
    </ButtonGeneral>
    <ButtonGeneral onPress={noop} disabled>
      {texts.notYet}
    </ButtonGeneral>
    <ButtonGeneral onPress={noop} disabled disabledTransparency>
      {texts.notYet}
    </ButtonGeneral>
    <ButtonGeneral onPress={noop} isLoading>
      {texts.continue}
    </ButtonGeneral>
    <ButtonGeneral onPress={noop} requireInternet size="big" icon="SHOPPING_CART" iconColor="WHITE">
      {texts.pay}
    </ButtonGeneral>
    <Row>
      {(['small', 'medium', 'big'] as const).map((size) => (
        <ButtonGeneral key={size} onPress={noop} size={size} color="QV_LIGHT_BLUE">
          {size}
        </ButtonGeneral>
      ))}
    </Row>
    <View style={styles.dark}>
      <ButtonGeneral onPress={noop} color="WHITE" textColor="QV_BRAND_BLUE">
        {texts.details}
      </ButtonGeneral>
      <ButtonGeneral onPress={noop} type="outline" disabledBlueBG>
        {texts.details}
      </ButtonGeneral>
      <ButtonGeneral onPress={noop} disabled disabledWhiteBorder>
        {texts.notYet}
      </ButtonGeneral>
    </View>
    <ButtonFlat onPress={noop} icon="LUGGAGE" hasArrowRight>
      {texts.addBag}
    </ButtonFlat>
    <ButtonFooter text={texts.continue} onButtonPress={noop} />
  </Section>
);

export const Icons = ({ texts }: { texts: SampleTexts }) => (
  <Section title={texts.icons}>
    <Row name="Icon">
      {(['PLANE', 'LUGGAGE', 'SEAT_FULL', 'BOARDING_PASS', 'BELL'] as const).map((name) => (
        <Icon key={name} name={name} size={26} lineHeight={28} color="QV_BRAND_BLUE" />
      ))}
      <Icon name="ARROW_LEFT_1" size={22} lineHeight={28} color="QV_LIGHT_BLUE" />
      <Icon name="ARROW_LEFT_1" size={22} lineHeight={28} color="QV_LIGHT_BLUE" flip />
      <Icon name="LOADING" color="QV_LIGHT_BLUE" />
    </Row>
    <Row name="IconRound">
      <IconRound size={45} icon="LUGGAGE" background="QV_LIGHT_BLUE_ULTRA" iconSize={22} />
      <IconRound size={45} icon="CHECK" color="WHITE" background="QV_GREEN" iconSize={18} />
      <IconRound size={45} icon="WARNING" color="QV_ORANGE" background="QV_CREAM" iconSize={22} />
    </Row>
    <Row name="ButtonIcon">
      <ButtonIcon
        icon="CROSS"
        color="QV_BRAND_BLUE"
        onPress={noop}
        touchablePadding={12}
        fontSize={17}
        lineHeight={17}
      />
      <ButtonIcon icon="PLUS" color="QV_LIGHT_BLUE" onPress={noop} />
      <ButtonIcon
        icon="PRIORITY_WORLD"
        color="QV_LIGHT_BLUE"
        text="SkyPriority"
        textWidth={90}
        onPress={noop}
      />
    </Row>
  </Section>
);

export const Fields = ({ texts }: { texts: SampleTexts }) => {
  const [email, setEmail] = useState('ana@norvane.example');
  const [lastName, setLastName] = useState('');
  const [bags, setBags] = useState(0);
  return (
    <Section title={texts.fields}>
      <Row name="NumberInput">
        <NumberInput label={texts.addBag} minValue={0} onChange={setBags} value={bags} />
      </Row>
      <InputText
        label={texts.email}
        value={email}
        onChangeText={setEmail}
        keyboardType="email-address"
        autoCapitalize="none"
        textColor="QV_BRAND_BLUE"
        labelColor="GREY"
        borderColor="GREY_LIGHT"
        highlightColor="QV_LIGHT_BLUE"
        clearButton
        showValid={email.includes('@')}
      />
      <InputText label={texts.lastName} value={lastName} onChangeText={setLastName} icon="USER" />
      <ExpandableBox title={texts.bags} price="$420" expanded={false}>
        <Text tone="secondary">{texts.bagsText}</Text>
      </ExpandableBox>
      <Row>
        <Link onPress={noop}>{texts.terms}</Link>
        <Link onPress={noop} underline fontWeight="MEDIUM" color="QV_RED" underlineColor="">
          {texts.details}
        </Link>
        <Link onPress={noop} icon="EDIT_PENCIL">
          {texts.details}
        </Link>
      </Row>
    </Section>
  );
};

import { useState } from 'react';
import { View } from 'react-native';

import { ButtonFlat } from '#/components/controls/button-flat';
import { ButtonFooter } from '#/components/controls/button-footer';
import { ButtonGeneral } from '#/components/controls/button-general';
import { ButtonIcon } from '#/components/controls/button-icon';
import { ExpandableBox } from '#/components/layout/expandable-box';
import { Icon } from '#/components/controls/icon';
import { IconRound } from '#/components/controls/icon-round';
import { InputText } from '#/components/form/input-text';
import { Link } from '#/components/controls/link';
import { NumberInput } from '#/components/controls/number-input';
import { Text } from '#/components/text';

import type { Words } from './samples';
import { Row, Section } from './Section';
import { styles } from './Storybook.styles';

const ignore = (): void => undefined;

export const Buttons = ({ words }: { words: Words }) => (
  <Section title={words.buttons}>
    <ButtonGeneral onPress={ignore}>{words.continue}</ButtonGeneral>
    <ButtonGeneral onPress={ignore} type="outline" color="QV_LIGHT_BLUE">
      {words.details}
    </ButtonGeneral>
    <ButtonGeneral onPress={ignore} disabled>
      {words.notYet}
    </ButtonGeneral>
    <ButtonGeneral onPress={ignore} disabled disabledTransparency>
      {words.notYet}
    </ButtonGeneral>
    <ButtonGeneral onPress={ignore} isLoading>
      {words.continue}
    </ButtonGeneral>
    <ButtonGeneral
      onPress={ignore}
      requireInternet
      size="big"
      icon="SHOPPING_CART"
      iconColor="WHITE"
    >
      {words.pay}
    </ButtonGeneral>
    <Row>
      {(['small', 'medium', 'big'] as const).map((size) => (
        <ButtonGeneral key={size} onPress={ignore} size={size} color="QV_LIGHT_BLUE">
          {size}
        </ButtonGeneral>
      ))}
    </Row>
    <View style={styles.dark}>
      <ButtonGeneral onPress={ignore} color="WHITE" textColor="QV_BRAND_BLUE">
        {words.details}
      </ButtonGeneral>
      <ButtonGeneral onPress={ignore} type="outline" disabledBlueBG>
        {words.details}
      </ButtonGeneral>
      <ButtonGeneral onPress={ignore} disabled disabledWhiteBorder>
        {words.notYet}
      </ButtonGeneral>
    </View>
    <ButtonFlat onPress={ignore} icon="LUGGAGE" hasArrowRight>
      {words.addBag}
    </ButtonFlat>
    <ButtonFooter text={words.continue} onButtonPress={ignore} />
  </Section>
);

export const Icons = ({ words }: { words: Words }) => (
  <Section title={words.icons}>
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
        onPress={ignore}
        touchablePadding={12}
        fontSize={17}
        lineHeight={17}
      />
      <ButtonIcon icon="PLUS" color="QV_LIGHT_BLUE" onPress={ignore} />
      <ButtonIcon
        icon="PRIORITY_WORLD"
        color="QV_LIGHT_BLUE"
        text="SkyPriority"
        textWidth={90}
        onPress={ignore}
      />
    </Row>
  </Section>
);

export const Fields = ({ words }: { words: Words }) => {
  const [email, setEmail] = useState('ana@norvane.example');
  const [lastName, setLastName] = useState('');
  const [bags, setBags] = useState(0);
  return (
    <Section title={words.fields}>
      <Row name="NumberInput">
        <NumberInput label={words.addBag} minValue={0} onChange={setBags} value={bags} />
      </Row>
      <InputText
        label={words.email}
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
      <InputText label={words.lastName} value={lastName} onChangeText={setLastName} icon="USER" />
      <ExpandableBox title={words.bags} price="$420" expanded={false}>
        <Text tone="quiet">{words.bagsText}</Text>
      </ExpandableBox>
      <Row>
        <Link onPress={ignore}>{words.terms}</Link>
        <Link onPress={ignore} underline fontWeight="MEDIUM" color="QV_RED" underlineColor="">
          {words.details}
        </Link>
        <Link onPress={ignore} icon="EDIT_PENCIL">
          {words.details}
        </Link>
      </Row>
    </Section>
  );
};

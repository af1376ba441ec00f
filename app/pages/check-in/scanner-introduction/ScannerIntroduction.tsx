import { Image, type ImageSourcePropType, StyleSheet } from 'react-native';

import { ButtonGeneral } from '#/components/controls/button-general/ButtonGeneral';
import Link from '#/components/controls/link/Link';
import { TransitionView } from '#/components/page/motion/TransitionView';
import { Page } from '#/components/page/Page';
import { PageFooter } from '#/components/page/PageFooter';
import { Text } from '#/components/text';
import { metrics } from '#/config/theme';

interface Props {
  heading: string;
  title: string;
  text: string;
  image: ImageSourcePropType;
  scan: { text: string; onPress: () => unknown };
  manualEntry: { text: string; onPress: () => unknown };
}

export const ScannerIntroduction = ({ heading, title, text, image, scan, manualEntry }: Props) => (
  <Page
    background="blue"
    footer={
      <PageFooter>
        <Link underline containerStyles={styles.link} onPress={manualEntry.onPress}>
          {manualEntry.text}
        </Link>
        <ButtonGeneral
          size="big"
          color="QV_LIGHT_BLUE_ALT"
          icon="NEW_CAMERA"
          iconColor="WHITE"
          onPress={scan.onPress}
        >
          {scan.text}
        </ButtonGeneral>
      </PageFooter>
    }
  >
    <Text variant="title" tone="link" center>
      {heading}
    </Text>
    <Text variant="title" size={36} level={1} center>
      {title}
    </Text>
    <Text center>{text}</Text>
    <TransitionView from={{ opacity: 0, translateY: 160 }} to={{ opacity: 1 }} duration={500}>
      <Image source={image} resizeMode="contain" style={styles.image} />
    </TransitionView>
  </Page>
);

const styles = StyleSheet.create({
  image: { alignSelf: 'center', width: metrics.scale(280), height: metrics.scale(220) },
  link: { alignSelf: 'center', minHeight: 44 },
});

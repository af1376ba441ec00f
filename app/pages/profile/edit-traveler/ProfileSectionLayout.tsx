import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import ButtonIcon from '#/components/controls/button-icon/ButtonIcon';
import { softShadow } from '#/components/layout/card/softShadow';
import { Page } from '#/components/page/Page';
import { PageFooter } from '#/components/page/PageFooter';
import { Text } from '#/components/text';
import { colors, metrics } from '#/config/theme';

interface Props {
  title: string;
  notification: ReactNode;
  footer: ReactNode;
  onClose: () => unknown;
  children: ReactNode;
}

export const ProfileSectionLayout = ({ title, notification, footer, onClose, children }: Props) => (
  <Page
    background="white"
    padded={false}
    header={
      <View style={styles.backdrop}>
        <View style={styles.header}>
          <Text
            level={1}
            variant="title"
            size={24}
            tone="inverse"
            maxFontSizeMultiplier={1.3}
            style={styles.title}
          >
            {title}
          </Text>
          <ButtonIcon icon="CROSS" fontSize={17} lineHeight={17} onPress={onClose} />
        </View>
        <View style={styles.notification}>{notification}</View>
      </View>
    }
    footer={<PageFooter>{footer}</PageFooter>}
  >
    <View style={styles.edge} />
    {children && <View style={[softShadow, styles.box]}>{children}</View>}
  </Page>
);

const OVERLAP = 20 * metrics.scaleCoefficient;
const HEADER_HEIGHT = 78 * metrics.scaleCoefficient - OVERLAP;

const styles = StyleSheet.create({
  backdrop: { zIndex: 1, backgroundColor: colors.BLACK },
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 16,
    minHeight: HEADER_HEIGHT,
    paddingVertical: 4,
    paddingHorizontal: 19,
    borderTopLeftRadius: 18,
    borderTopRightRadius: 18,
    backgroundColor: colors.QV_LIGHT_BLUE,
  },
  title: { flex: 1 },
  edge: { height: OVERLAP, backgroundColor: colors.QV_LIGHT_BLUE },
  box: {
    gap: 8,
    minHeight: 244,
    marginTop: -OVERLAP,
    marginHorizontal: 19,
    marginBottom: 24,
    padding: 16,
    borderRadius: metrics.borderRadius,
    backgroundColor: colors.WHITE,
  },
  notification: { position: 'absolute', top: '100%', left: 0, right: 0 },
});

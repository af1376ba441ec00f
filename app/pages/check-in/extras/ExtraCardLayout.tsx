import type { ReactNode } from 'react';
import { Image, StyleSheet, View } from 'react-native';

import Icon from '#/components/controls/icon/Icon';
import Card from '#/components/layout/card/Card';
import { removeBoldMarkup, Text } from '#/components/text';
import { colors } from '#/config/theme';
import type { ProductDescription } from '#/models/cart/AncillaryUIModel';
import { addBaseUrlToRoute, getContentImageSource } from '#/services/content/imageUrls';

interface Props {
  product: ProductDescription;
  status?: string;
  badge?: string;
  overline?: string;
  isInCart?: boolean;
  titleIcon?: ReactNode;
  children?: ReactNode;
}

export const ExtraStatus = ({ children }: { children: string }) => (
  <View style={styles.status}>
    <Icon name="CHECK" size={14} lineHeight={20} color="QV_GREEN" />
    <Text variant="strong" tone="success">
      {children}
    </Text>
  </View>
);

export const ExtraCardLayout = (props: Props) => {
  const { product, status, badge, overline, isInCart = false, titleIcon, children } = props;
  const icon = (isInCart && product.secondaryImgURL) || product.imgURL;
  const imagePath =
    product.displayType === 'small-icon' ? icon : product.backgroundImage || product.imgURL;
  return (
    <Card padding={16} style={styles.card}>
      <View style={styles.top}>
        {imagePath && (
          <Image
            source={getContentImageSource(addBaseUrlToRoute(imagePath))}
            resizeMode="contain"
            style={styles.image}
          />
        )}
        <View style={styles.text}>
          {overline && <Text variant="strong">{overline}</Text>}
          <View style={styles.name}>
            {titleIcon}
            <Text variant="title" level={2} style={styles.title}>
              {removeBoldMarkup(product.headline)}
            </Text>
          </View>
          <Text tone="secondary">{removeBoldMarkup(product.subtitle)}</Text>
        </View>
        {badge && (
          <View style={styles.badge}>
            <Text variant="caption" tone="inverse">
              {badge}
            </Text>
          </View>
        )}
      </View>
      {status && <ExtraStatus>{status}</ExtraStatus>}
      {children}
    </Card>
  );
};

const styles = StyleSheet.create({
  card: { gap: 12 },
  top: { flexDirection: 'row', gap: 12 },
  image: { width: 40, height: 40 },
  text: { flex: 1, gap: 2 },
  name: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  title: { flexShrink: 1 },
  badge: {
    alignSelf: 'flex-start',
    paddingHorizontal: 8,
    paddingVertical: 2,
    borderRadius: 12,
    backgroundColor: colors.QV_GREEN,
  },
  status: { flexDirection: 'row', alignItems: 'center', gap: 8 },
});

import { Image } from 'react-native';

import { type ImageKey, images } from '#/config/theme/images';

const WIDE: Partial<Record<ImageKey, { width: number; height: number }>> = {
  UATP_LOGO_LARGE: { width: 96, height: 18 },
  PAYMENT_METHOD_CARDS: { width: 76, height: 15 },
};

interface Props {
  name: ImageKey;
  width: number;
}

export const PaymentImage = ({ name, width }: Props) => (
  <Image
    source={images[name]}
    resizeMode="contain"
    style={WIDE[name] ?? { width, height: width * 0.64 }}
  />
);

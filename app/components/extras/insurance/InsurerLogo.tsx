import { Image } from 'react-native';

import { images } from '#/config/theme/images';

export const InsurerLogo = ({ width }: { width: number }) => (
  <Image
    accessibilityLabel="travel shield"
    source={images.BOOKING_INTERNATIONAL_INSURANCE_LOGO}
    resizeMode="contain"
    style={{ width, height: 28 }}
  />
);

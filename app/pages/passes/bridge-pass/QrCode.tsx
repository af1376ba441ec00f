import { useMemo } from 'react';
import Svg, { Path } from 'react-native-svg';

import { colors } from '#/config/theme';

import { createQrCodePath } from './createQrCodePath';

interface Props {
  text: string;
  size: number;
  accessibilityLabel: string;
}

export const QrCode = ({ text, size, accessibilityLabel }: Props) => {
  const code = useMemo(() => createQrCodePath(text), [text]);
  return (
    <Svg
      accessibilityLabel={accessibilityLabel}
      height={size}
      role="img"
      viewBox={`0 0 ${code.size} ${code.size}`}
      width={size}
    >
      <Path d={code.path} fill={colors.BLACK} />
    </Svg>
  );
};

import { useEffect } from 'react';
import { useSelector } from 'react-redux';

import { getMemberColor } from '#/components/account/memberColor';
import { NavigationService } from '#/config/NavigationService';
import { colors } from '#/config/theme';
import { useScreenId } from '#/platform/navigation';

export const useMemberTopBarColor = (): string => {
  const componentId = useScreenId();
  const color = useSelector(getMemberColor) ?? colors.QV_LIGHT_BLUE;
  useEffect(() => {
    NavigationService.setStyle(componentId, {
      navBarBackgroundColor: color,
      statusBarColor: color,
    });
  }, [componentId, color]);
  return color;
};

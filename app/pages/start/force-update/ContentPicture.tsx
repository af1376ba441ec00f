import { Image, Platform } from 'react-native';
import { SvgUri } from 'react-native-svg';

import { AppConfig, URLNames } from '#/config/appConfig';
import { contentPicture } from '#/services/content/pictureAddresses';

interface Props {
  /** Path on the content host. */
  path: string;
  width: number;
  height: number;
}

const contentHost = () => AppConfig.getURL(URLNames.CMS_URL).split('/cms/api/v1')[0];

const isDrawing = (path: string) => path.split('.')[1] === 'svg';

/** A picture or drawing of the content service. */
export const ContentPicture = ({ path, width, height }: Props) => {
  const uri = isDrawing(path) ? `${contentHost()}/${path}` : `${contentHost()}${path}`;
  // A browser draws both kinds by itself.
  if (isDrawing(path) && Platform.OS !== 'web') {
    return <SvgUri uri={uri} width={width} height={height} />;
  }
  return (
    <Image
      accessible={false}
      source={contentPicture(uri)}
      resizeMode="contain"
      style={{ width, height }}
    />
  );
};

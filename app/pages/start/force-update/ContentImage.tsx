/*
 * Draws an icon of the content service at the given size, from a path with or without a leading
 * slash.
 */
import CmsUrlIcon from '#/components/content/cms-url-icon/CmsUrlIcon';
import { AppConfig, URLNames } from '#/config/appConfig';

interface Props {
  path: string;
  width: number;
  height: number;
}

/**
 * Keeps what stands before `/cms/api/v1`. If the address lacks that part, `split` returns it
 * whole.
 */
const getContentHost = () => AppConfig.getURL(URLNames.CMS_URL).split('/cms/api/v1')[0];

/** The paths of vector images have no leading slash. */
export const ContentImage = ({ path, width, height }: Props) => (
  <CmsUrlIcon
    url={`${getContentHost()}${path.startsWith('/') ? '' : '/'}${path}`}
    width={width}
    height={height}
  />
);

export interface CmsUrlIconProps {
  url: string;
  alt?: string;
  size?: number;
  width?: number;
  height?: number;
}

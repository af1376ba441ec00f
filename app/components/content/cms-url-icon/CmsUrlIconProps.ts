export interface CmsUrlIconProps {
  url: string;
  size?: number;
}

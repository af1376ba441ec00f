export interface CmsUrlIconProps {
  url: string;
  size?: number;
  /** Of one that is not square. */
  width?: number;
  height?: number;
}

export interface CmsUrlIconProps {
  url: string;
  /** What a screen reader says of it; nothing where the words beside it tell enough. */
  alt?: string;
  size?: number;
  /** Of one that is not square. */
  width?: number;
  height?: number;
}

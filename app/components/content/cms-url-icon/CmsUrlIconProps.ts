export interface CmsUrlIconProps {
  url: string;
  /** Text for screen readers. Leave it out if the text beside the icon says the same. */
  alt?: string;
  size?: number;
  width?: number;
  height?: number;
}

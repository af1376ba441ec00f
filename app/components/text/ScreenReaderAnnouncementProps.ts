export interface ScreenReaderAnnouncementProps {
  /** Nothing while there is nothing to tell. */
  message: string;
}

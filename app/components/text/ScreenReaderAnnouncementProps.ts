export interface ScreenReaderAnnouncementProps {
  /** Empty while there is nothing to announce. */
  message: string;
}

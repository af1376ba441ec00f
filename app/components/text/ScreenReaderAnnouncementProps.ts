export interface ScreenReaderAnnouncementProps {
  message: string;
}

export interface WebPageProps {
  /** An https address; the caller has checked it. */
  uri: string;
  /** Called when the page stands, or when it cannot be had. */
  onLoad?: () => void;
}

export { canBeRefused, WebPage } from './WebPage';

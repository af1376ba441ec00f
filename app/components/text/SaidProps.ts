export interface SaidProps {
  /** Nothing while there is nothing to tell. */
  words: string;
}
